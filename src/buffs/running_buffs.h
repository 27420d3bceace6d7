// What holds for every running buff: how one is found and ended, and what is seen of it while it runs.
#pragma once
#include "buffs/buff.h"
#include "core/named_texts.h"

bool isRunning(const Unit& unit, const Shared<Buff_Use>& buff);
Ref<Unit> giverOf(const Buff_Use& buff);   // once he is gone, the game's nobody stands in for him

// Ends them at once, without their OnTimeEnd: they were cleansed away or replaced.
void endBuffs(Unit& unit, const std::vector<Shared<Buff_Use>>& ending);

// After every change of the lists: the debuffs that the unit's hits carry, and the looks of buffs that run no longer.
void renewOnHitDebuffs(Unit& unit);
void dropLeftEffects(Unit& unit);

// An effect that stays as long as the buff, however often it is given again.
void showWhileRunning(Ref<Unit> unit, Ref<FX> effect, Vec2 place, const Shared<Buff_Use>& buff);

void showWord(const Unit& unit, Ref<StringData> NamedTexts::*word);   // over its head
void refreshShieldBars(Unit& unit);
