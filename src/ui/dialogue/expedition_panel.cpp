// Sending people off, waiting for them, and what they bring back.
#include "ui/dialogue/expedition_panel.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/say.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/building_kinds.h"
#include "items/crafting/construction_panel.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

using T = NamedTexts;

// Runs an expedition from the choice of a place to the handing over of the loot. Its state lies in
// the building's record, not in the panel: a cooldown above zero means people are out, no cooldown
// but the loot flag set means they are back, and neither means a place can be chosen. Send starts
// the cooldown and sets the flag, ReceiveReward clears the flag and draws the loot, and both
// redraw through SelecThisPlace.
BuildingData& recordOf(const ExpeditionPanel& panel) { return *panel.CurrentExpeditionBuilding->MyBuildingData; }
bool isOut(const ExpeditionPanel& panel) { return recordOf(panel).CurrentCooldown > 0; }
// The flag is set on sending already, so it says nothing while the cooldown runs; once that
// reaches zero, out turns into back without a further step.
bool isBack(const ExpeditionPanel& panel) { return !isOut(panel) && recordOf(panel).Expedition_Loot_Generated; }
// The price is paid in water, whatever the name of the field says.
bool canPay(const Place& place) { return thePlayer()->MyUnitData->Current_Water >= static_cast<float>(place.Expedition_Cost_Scrap); }

void step(ExpeditionPanel& panel, int way) {
    const int index = recordOf(panel).Expedition_Index + way;
    // With three places, a step on from index 2 gives 3 and is refused, as is a step back from 0.
    if (isOut(panel) || isBack(panel) || index < 0 || index >= static_cast<int>(panel.PlacesToUse.size())) return;
    panel.SelecThisPlace(panel.PlacesToUse[static_cast<std::size_t>(index)]);
}

// Being out goes before the price: whoever has just spent his last water reads that they are sent,
// not that he can't pay.
void offerSending(ExpeditionPanel& panel) {
    const bool out = isOut(panel), affordable = canPay(*panel.CurrentPlace);
    std::string text = say(out ? &T::SendButtonText_AlreadySent : affordable ? &T::SendButtonText : &T::SendButtonText_NoMoney);
    replaceAll(text, "[N]", std::to_string(panel.CurrentPlace->Expedition_Cost_Scrap));
    panel.SendButton_Text->setText(text);
    panel.SendButton->object().setOn(!isBack(panel));
    panel.SendButton->setInteractable(!out && affordable);
}

// --- what they bring

std::vector<Ref<ItemData>> resourcesOf(const Place& place) {
    // The kinds add up with the index: 0 gives none, 1 wood and steel, 2 also components and
    // chemicals, 3 and above fabric too.
    const ItemDataManager& items = *ItemDataManager::instance;
    std::vector<Ref<ItemData>> kinds;
    if (place.MyIndex > 0) kinds.insert(kinds.end(), {items.Wood, items.Steel});
    if (place.MyIndex > 1) kinds.insert(kinds.end(), {items.MechanicalComponent, items.Chemical});
    if (place.MyIndex > 2) kinds.push_back(items.Fabric);
    return kinds;
}

void bringResources(const Place& place) {
    const std::vector<Ref<ItemData>> kinds = resourcesOf(place);
    // A place without kinds ends the loop at once, so nothing is picked from an empty list.
    for (int i = 0; i < place.ResourceDropCount && !kinds.empty(); ++i) {
        const Ref<ItemData> kind = Random::pick(kinds);
        int count = 1;
        // The one added to MaxDrop lets the cut number reach MaxDrop itself. It is scaled as well:
        // with a ratio of 2 and a MaxDrop of 4 the upper bound is 10, not 8. A small ratio may cut
        // to 0, which is raised to 1 below.
        if (kind->Stackable)
            count = Numbers::cut(Random::real(place.MinStackableRatio * static_cast<float>(kind->MinDrop), place.MaxStackableRatio * static_cast<float>(kind->MaxDrop + 1)));
        ItemDataManager::instance->Gainitem_Player(newItem(kind, std::max(count, 1)), SoundManager::instance->RandomItemGain);
    }
}

// Gives the whole new stack, not an addition to the old one. The cut comes before the factors: at
// a ratio of 1 a stack of 5 becomes 2, and 6 if it is ammunition. A stack of 1 becomes 0, stays 0
// through the factors and is raised to 1 at the end.
int moreOf(const Item& found, const Place& place) {
    const ItemData& data = *found.MyItemData;
    int count = Numbers::cut(place.MinStackableRatio * static_cast<float>(found.Stack) * 0.5f);
    if (data.MyType == ItemType::Ammo) count *= 3;
    if (data.isThrowingWeapon) count *= 2;
    return std::max(count, 1);
}

void bringFinds(const Place& place) {
    Unit& player = *thePlayer();
    ItemDataManager& items = *ItemDataManager::instance;
    for (int i = 0; i < place.ExtraRandomDrop_Count; ++i) {
        // Each try has its own roll, so ExtraRandomDrop_Count is the most that can be found, not a
        // promise.
        if (!succeeds(static_cast<float>(place.ExtraRandomDrop_Chance))) continue;
        const Shared<Item> found = items.GenerateOneRandomItemForLootBox(player.MyUnitData->Level, false);
        if (!found) continue;
        if (found->MyItemData->Stackable) found->Stack = moreOf(*found, place);
        player.AddItem(found);
        items.InformItemGain_Queue(found);
    }
}

}  // namespace

// CurrentExpeditionBuilding must be set and have at least one place, since the lower bound of the
// clamp is 1. With three places, a level of 0 opens one and a level of 5 all three. The remembered
// index is held within that list, which may be shorter than the building's own.
void ExpeditionPanel::Activate() {
    ConstructionPanel->setOn(false);
    const std::vector<Shared<Place>>& places = CurrentExpeditionBuilding->ALL_Places;
    PlacesToUse.assign(places.begin(), places.begin() + std::clamp(Current_MaxLevel, 1, static_cast<int>(places.size())));
    const int last = static_cast<int>(PlacesToUse.size()) - 1;
    SelecThisPlace(PlacesToUse[static_cast<std::size_t>(std::clamp(recordOf(*this).Expedition_Index, 0, last))]);
    UpdateCooldown();
}

// Also serves as the redraw after a change of state, called with the place already chosen. It
// doesn't refuse a new place while people are out or back; step does that before calling.
void ExpeditionPanel::SelecThisPlace(Shared<Place> ThisPlace) {
    CurrentPlace = ThisPlace;
    Panorama->setSprite(ThisPlace->Picture);
    PlaceName->setText(ThisPlace->NameOfPlace->Give_Me_Translation() + "  " + Numbers::hoursMinutesSeconds(ThisPlace->Expdition_Cost_Time));
    if (const auto at = std::ranges::find(PlacesToUse, ThisPlace); at != PlacesToUse.end())
        recordOf(*this).Expedition_Index = static_cast<int>(at - PlacesToUse.begin());

    const bool out = isOut(*this), back = isBack(*this);
    Cover->setOn(out || back);
    SearchingText->object().setOn(out);
    SearchingText_TimePart->object().setOn(out);
    SearchingCompleteText->object().setOn(back);
    ReceiveLootButton->object().setOn(back);
    offerSending(*this);
    GeneralDesc->setText(say(out ? &T::WaitABit : back ? &T::GetYourReward : &T::SelectPlace));
    NextBeforeButtonCheck();
}

// What was brought from one place can't be taken at another.
void ExpeditionPanel::NextBeforeButtonCheck() {
    const int index = recordOf(*this).Expedition_Index;
    const bool canChoose = !isOut(*this) && !isBack(*this);
    NextButton->setInteractable(canChoose && index < static_cast<int>(PlacesToUse.size()) - 1);
    BeforeButton->setInteractable(canChoose && index > 0);
}

void ExpeditionPanel::UpdateCooldown() {
    // Once the time is up the whole panel is redrawn, which brings up the button for the loot.
    // SelecThisPlace doesn't call back here, so the two can't chase each other.
    if (!isOut(*this)) return SelecThisPlace(CurrentPlace);
    SearchingText_TimePart->setText(timeLeft(*CurrentExpeditionBuilding));
}

void ExpeditionPanel::Next() { step(*this, 1); }
void ExpeditionPanel::Before() { step(*this, -1); }

void ExpeditionPanel::Send() {
    if (isOut(*this) || isBack(*this) || !canPay(*CurrentPlace)) return;
    // With the cheat the cooldown is 0 while the flag is set, so the redraw below finds them back
    // at once.
    recordOf(*this).CurrentCooldown = Cheat_RIGHTNOW ? 0 : CurrentPlace->Expdition_Cost_Time;
    recordOf(*this).Expedition_Loot_Generated = true;
    thePlayer()->ReduceWater(static_cast<float>(CurrentPlace->Expedition_Cost_Scrap), true);
    SoundManager::instance->PlayWaterSound();
    SelecThisPlace(CurrentPlace);
    UpdateCooldown();
}

void ExpeditionPanel::ReceiveReward() {
    if (!isBack(*this)) return;
    // Cleared before anything is handed out, so a second call stops at the check above, and the
    // redraw offers the places again. Saving comes last, so that the cleared flag and the new
    // items are stored together.
    recordOf(*this).Expedition_Loot_Generated = false;
    bringResources(*CurrentPlace);
    bringFinds(*CurrentPlace);
    SelecThisPlace(CurrentPlace);
    GameManager::instance->Save(true);
}

void ExpeditionPanel::Close() {
    ConstructionPanel->setOn(true);
    object().setOn(false);
    // The buttons are updated before the current one is clicked again, so that the click meets
    // their new state.
    ConstructionPanel_Real->UpdateCBz();
    ConstructionPanel_Real->ThisCBClicked(ConstructionPanel_Real->CurrentCB);
}
