// The player's buttons for what is in reach, and the mark over those who have something to say.
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/widgets/label.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

namespace {

// Its owner is an ordinary machine that a hacker may turn.
bool canBeHacked(const Unit& player, const Interactable& thing) {
    // A thing without an owner is refused before the owner's data is read.
    return player.Can_Hack && player.isHacker && thing.Owner && thing.Owner->MyUnitData->MyEnemyClass == EnemyClass::Normal && !thing.Owner->isBigBoy;
}

// Who goes along lets others speak first: he stands beside every talk.
bool isCompanions(const Interactable& thing) { return thing.Owner && thing.Owner->isCompanion; }

// Flag and target are set together, so a raised flag means a target from this very pass. Of
// several things of one kind the last in the radar's list wins.
void offer(bool& offered, Ref<Interactable>& target, Ref<Interactable> thing) {
    offered = true;
    target = thing;
}

// Whom the talk button means: with a companion along it is always there, and a console or a voice behind a door would pass unnoticed.
std::string nameOf(const Interactable& thing) {
    const Translator& words = *Translator::instance;
    // The unit's own name comes first, then its translated label, and last the speaker of the
    // first line in its talk. A thing without an owner brings its own conversation.
    if (thing.Owner && !thing.Owner->MyUnitData->UnitName.empty()) return thing.Owner->MyUnitData->UnitName;
    if (thing.Owner && thing.Owner->NPC_Name) return words.TranslateThis(thing.Owner->NPC_Name->text);
    const Ref<Conversation> talk = thing.Owner ? thing.Owner->Basic_Talk : thing.Conv;
    // No talk, or one without lines, gets the usual word, and front() below is never asked of an
    // empty list.
    if (!talk || talk->Conv.empty()) return words.Interact_Normal->Give_Me_Translation();
    const Talk& first = *talk->Conv.front();
    // An overriding name beats the speaker's own, and the usual word stands in where both are
    // missing.
    const Ref<StringData> name = first.Name_Overrider ? first.Name_Overrider : first.DST_Name ? first.DST_Name : words.Interact_Normal;
    return name->Give_Me_Translation();
}

// Behind those that show already: none slips away under the finger that is about to press it.
void showButton(Ref<Object> button, bool on) {
    // Only a button that was hidden is moved; moving visible ones too would reshuffle them at each
    // call.
    if (on && !button->isOn()) button->moveToFront();
    button->setOn(on);
}

}  // namespace

// Rebuilds all offers from what the radar holds now, then shows the buttons by the result.
void Unit::Interaction_Check() {
    if (!isPlayer || !PlayerUnit_Interaction_Radar || !UIManager::instance) return;   // his double reaches for nothing
    // Things that have left the radar don't report here, so each flag starts lowered. The targets
    // for talk, mines and hacking keep their old value and count only while their flag is up.
    Interactable_Loot = Interactable_Conv = Interactable_RemovMine = Interactable_Hackable = Interactable_Portal = Interactable_Trigger = Interactable_Harvest = false;
    LootTarget = nullptr;
    for (Ref<Interactable> thing : PlayerUnit_Interaction_Radar->MyInteracts) {
        if (!thing) continue;
        switch (thing->MyType) {
            case InteractableType::Loot: offer(Interactable_Loot, LootTarget, thing); break;
            case InteractableType::Conv:
                // A companion is taken only while nobody else is offered, and anybody else
                // replaces him. With companion then merchant in the list the merchant wins, and
                // with merchant then companion he wins, too.
                if (!Interactable_Conv || !isCompanions(*thing)) offer(Interactable_Conv, ConvTarget, thing);
                break;
            case InteractableType::Mine:
                if (!thing->Can_Not_Interact) offer(Interactable_RemovMine, MineTarget, thing);
                break;
            case InteractableType::Hackable:
                if (!thing->Can_Not_Interact && canBeHacked(*this, *thing)) offer(Interactable_Hackable, HackTarget, thing);
                break;
            case InteractableType::Portal: offer(Interactable_Portal, PortalTarget, thing); break;
            case InteractableType::Trigger_Hold: offer(Interactable_Trigger, TriggerTarget, thing); break;
            case InteractableType::Harvest: offer(Interactable_Harvest, HarvestTarget, thing); break;
            default: break;
        }
    }

    UIManager& ui = *UIManager::instance;
    showButton(ui.Button_Loot, Interactable_Loot);
    showButton(ui.Button_Talk, Interactable_Conv);
    if (Interactable_Conv) ui.Button_Talk_Text->setText(nameOf(*ConvTarget));
    showButton(ui.Button_RemoveMine, Interactable_RemovMine);
    // The order matters: the raised flag proves that HackTarget is set and, through canBeHacked,
    // has an owner. Only then may his life be asked.
    showButton(ui.Button_Hack, Interactable_Hackable && !Just_Hacked && HackTarget->Owner->MyUnitData->Alive);
    showButton(ui.Button_Portal, Interactable_Portal);
    if (!Interactable_Portal) PortalTarget = nullptr;
    showButton(ui.Button_Trigger, Interactable_Trigger);
    if (Interactable_Trigger) {
        const Translator& words = *Translator::instance;
        // A trigger that needs any stack at all is labelled as one to hold; its own text, if it
        // has one, goes before both.
        const Ref<StringData> usual = TriggerTarget->Needed_Trigger_Stack != 0 ? words.Interact_Hold : words.Interact;
        ui.Button_Interact_Hold_Text->setText((TriggerTarget->SpecialString ? TriggerTarget->SpecialString : usual)->Give_Me_Translation());
    } else if (TriggerTarget) {
        // Nothing was offered in this pass but a target is still set from an earlier one: that is
        // how leaving a trigger is noticed.
        ui.Interactable_OFF();
    }
    showButton(ui.Button_Harvest, Interactable_Harvest);
    if (!Interactable_Harvest) HarvestTarget = nullptr;
}

void Unit::Conv_Available_Check() {
    if (!TalkBox) return;
    // A dummy may speak even when he doesn't count as alive.
    const bool speaks = Basic_Talk && (MyUnitData->Alive || isDummy);
    const Ref<Unit> player = thePlayer();
    // The mark needs a player on the same team and a speaker out of combat; while there is no
    // player it stays hidden.
    const bool shown = !isDecoUnit && speaks && !InCombat && player && MyUnitData->Team == player->MyUnitData->Team;
    TalkBox->object().setOn(shown);
    // The two signs exclude each other, so they are switched only when both exist. Past this point
    // Basic_Talk is surely set, since shown includes it.
    if (!shown || !Talkable_Merchant || !Talkable_ExclamationMark) return;
    Talkable_Merchant->setOn(Basic_Talk->isMerchantTalk);
    Talkable_ExclamationMark->setOn(!Basic_Talk->isMerchantTalk);
}
