// The settlement's buildings: what stands, what it costs to go on, and what is ready.
#include "items/crafting/construction_panel.h"

#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/say.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/materials.h"
#include "items/crafting/workbench.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "ui/audio/at_camera.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"

#include <algorithm>

namespace {

// Deals a settlement's buildings out to cards, shows the selected one and carries out using,
// building and upgrading it. ConstructionPanel::Activate has to run first: it clears the selection
// and gives each card its building. A click on a card then reaches ThisCBClicked, which sets
// CurrentCB and CurrentlySelectedBuilding together and redraws icon, description and buttons.
// Level, next price and cooldown live in the building's MyBuildingData, so the deeds change that
// record and then redraw from it. The UIManager methods at the end pause the game around the panel
// and lead from a safe to the inventory.
constexpr float faint = 0.33f;
constexpr double double_tap = 0.25;   // seconds
constexpr Color grey{0.5f, 0.5f, 0.5f}, yellow{1, 0.9215686f, 0.0156863f};

using T = NamedTexts;

bool isBuilt(const Building& building) { return building.MyBuildingData->Level > 0; }
bool isResting(const Building& building) { return building.MyBuildingData->CurrentCooldown > 0; }
std::string level(const Building& building) { return "(Lv." + std::to_string(building.MyBuildingData->Level) + ")"; }

std::string inWaitingColour(std::string_view text) { return coloured(text, ColorManager::instance->CooldownDisplayColor); }

// The price is kept in the building's own record, not worked out from its level. Material only
// holds pointers to members, so one loop can serve all the materials.
int costOf(const Building& building, const Material& material) { return (*building.MyBuildingData).*material.nextLevel; }
Ref<ItemData> kindOf(const Material& material) { return (*ItemDataManager::instance).*material.kind; }

// A material that the next level doesn't need costs 0 and passes even when none is carried.
bool canPay(const Building& building) {
    return std::ranges::all_of(allMaterials(), [&](const Material& one) { return carriedBy(*thePlayer(), kindOf(one)) >= costOf(building, one); });
}

// Both the look of the construct button and the guard in ConstructOrUpgrade rest on this, so what
// is offered and what is allowed can't drift apart.
bool canGoOn(const Building& building) { return building.MyBuildingData->Level < building.MaxLevel && canPay(building); }

std::string priceList(const Building& building) {
    std::string text = say(&T::Required_Resources) + "\n";
    for (const Material& one : allMaterials())
        if (const int cost = costOf(building, one); cost > 0) text += needLine(say(one.name), cost, carriedBy(*thePlayer(), kindOf(one)));
    return text;
}

std::string describe(const Building& building) {
    const std::string name = building.BuildingName->Give_Me_Translation();
    std::string text = isBuilt(building) ? "<size=44><color=lime>" + name + " " + level(building) + " </color>  </size> "
                                         : "<size=44><color=grey>" + name + "</color></size>";
    text += "\n\n" + building.Desc->Give_Me_Translation() + "\n\n";
    // Only an expedition base tells its remaining time here; for other buildings offerUse writes
    // it on the use button.
    if (building.IsExpeditionBase && isResting(building)) text += inWaitingColour("▶ " + say(&T::ReturnTime) + " : " + timeLeft(building)) + "\n\n";
    return building.MyBuildingData->Level < building.MaxLevel ? text + priceList(building) : text;
}

void offerNextLevel(ConstructionPanel& panel, const Building& building) {
    const bool finished = building.MyBuildingData->Level >= building.MaxLevel, possible = canGoOn(building);
    // The order matters: canGoOn is also false at the highest level, so finished has to be asked
    // first, or a completed building would seem to lack resources.
    const Ref<StringData> word = finished ? panel.MaxLevel : !possible ? panel.NotEnoughResources : isBuilt(building) ? panel.Upgrade : panel.Construct;
    panel.ConstructButton->setInteractable(possible);
    panel.ConstructButtonText->setText(word->Give_Me_Translation());
}

void showIcon(ConstructionPanel& panel, const Building& building) {
    if (!building.Icon) return;
    panel.Building_Icon->object().setOn(true);
    panel.Building_Icon->setSprite(building.Icon);
    panel.Building_Icon->color = panel.NotYetConstructedIconColor;
    if (!isBuilt(building)) return;
    panel.Building_Icon->color = building.Icon_Color;
    // Has to follow the copy of Icon_Color, which brings its own alpha along. An unbuilt icon left
    // above and keeps the alpha of NotYetConstructedIconColor.
    panel.Building_Icon->color.a = faint;
}

// What the level adds for good, beside what using it brings.
std::string alwaysOn(const Building& building, int of) {
    // Levels count from 1 and the list from 0, so level 3 reads Effects[2]. Level 0 must not come
    // in: it would turn into a huge index.
    const BuildingEffect& effect = building.Effects[static_cast<std::size_t>(of - 1)];
    if (!effect.Extra_BuffInfo) return "";
    std::string text = effect.Extra_BuffInfo->Give_Me_Translation();
    // The value is a share and is shown as a percentage: 0.25 puts 25 in place of [N].
    replaceAll(text, "[N]", Numbers::general(effect.Value_For_Extra * 100));
    if (of == building.MyBuildingData->Level) text = coloured(text, yellow);
    return "\n\n[ " + say(&T::BonusStat) + " : " + text + " ]";
}

// The owner alone tells the two ways apart: the player's bag to put in, the safe's to take out.
// The panel is only hidden here; resuming the game and lowering the resolution are left to
// CloseBuildingPanel.
void openBag(UIManager& ui, Ref<Unit> owner) {
    ui.SafeOption->setOn(false);
    ui.ConstructionPanel->object().setOn(false);
    ui.Inventory_Common->Depositing = true;
    ui.Open_Inventory(owner, InventoryMOD::Mine);
}

}  // namespace

// --- the buttons

void ConstructionButton::Clicked() { MyCP->ThisCBClicked(this); }

void ConstructionButton::UpdateCB() {
    // The card must hold a building by now. Activate inserts it before calling this, and UpdateCBz
    // keeps to the cards that were filled.
    const Building& building = *InsertedBuilding;
    const bool built = isBuilt(building);
    const std::string name = building.BuildingName->Give_Me_Translation();
    MyText->setText(built ? name + "\n" + level(building) : name);
    MyImage->color = built ? MyCP->NormalButtonColor : MyCP->NotYetConstructedButtonColor;
    MyImage2->setSprite(building.Icon);
    MyImage2->color = built ? building.Icon_Color : grey;

    const bool rests = building.BaseCooldown > 0 || building.IsExpeditionBase;
    // The glow means that a wait is over, so a building that has no cooldown and is no expedition
    // base doesn't glow, however usable it is.
    const bool ready = built && rests && building.Can_Be_Used && !isResting(building);
    // Off first even if it goes straight back on, so that a card which was already glowing is
    // switched on afresh.
    CooldownEffect->object().setOn(false);
    CooldownEffect->object().setOn(ready);
}

// --- the panel

void ConstructionPanel::Activate() {
    Buildings_To_LoadUp.clear();
    CurrentlySelectedBuilding = nullptr;
    CurrentCB = nullptr;
    Building_Icon->object().setOn(false);
    BuildingInfoDisplayer->setText("");
    UseButtonText->setText(CanNotUseStringData->Give_Me_Translation());
    ConstructButtonText->setText(Construct->Give_Me_Translation());
    for (Ref<Button> button : {UseButton, ConstructButton, InfoButton}) button->setInteractable(false);
    // Every card is emptied and hidden before any is filled, so cards left over from a settlement
    // with more buildings don't stay on screen.
    for (Ref<ConstructionButton> button : AllMyButtons) {
        button->InsertedBuilding = nullptr;
        button->MyButton->setInteractable(false);
        for (Ref<Object> part : {Ref<Object>(&button->object()), button->SelectedImage, button->UpgradedEffect}) part->setOn(false);
    }

    // An ID without a building is skipped, so a card's place follows Buildings_To_LoadUp and not
    // the scene's own list.
    for (const std::string& ID : SceneLoader::instance->Buildings)
        if (const Ref<Building> building = BuildingManager::instance->QueryBuilding(ID)) Buildings_To_LoadUp.push_back(building);
    // The limit is the number of cards, whatever number the message gives. The loop below and
    // UpdateCBz index AllMyButtons by building, so the surplus has to go.
    if (Buildings_To_LoadUp.size() > AllMyButtons.size()) {
        logWarning("<color=red>오 젠장</color>, 빌딩수는 10개를 넘을 수 없답니다! X_X");
        Buildings_To_LoadUp.resize(AllMyButtons.size());
    }
    const bool safesAreForbidden = soFar().SurvivalModeEnabled;
    for (std::size_t i = 0; i < Buildings_To_LoadUp.size(); ++i) {
        const Ref<ConstructionButton> button = AllMyButtons[i];
        button->InsertedBuilding = Buildings_To_LoadUp[i];
        button->object().setName(button->InsertedBuilding->MyBuildingData->ID);   // scripts press cards by it
        button->MyButton->setInteractable(true);
        // In survival mode a safe still takes up its card, which is merely hidden. Choose_Next
        // passes over it because it asks whether a card is on.
        button->object().setOn(!(safesAreForbidden && button->InsertedBuilding->isSafe));
        button->UpdateCB();
    }
}

// Also serves as the full redraw after a change, called with CurrentCB. The selection is stored
// before the drawing starts, because offerUse reads it from the panel instead of being handed the
// building.
void ConstructionPanel::ThisCBClicked(Ref<ConstructionButton> ThisButton) {
    if (!ThisButton || !ThisButton->InsertedBuilding) return;
    for (Ref<ConstructionButton> button : AllMyButtons) button->SelectedImage->setOn(button == ThisButton);
    CurrentCB = ThisButton;
    CurrentlySelectedBuilding = ThisButton->InsertedBuilding;
    const Building& building = *CurrentlySelectedBuilding;
    showIcon(*this, building);
    BuildingInfoDisplayer->setText(describe(building));
    offerNextLevel(*this, building);
    offerUse();
    InfoButton->setInteractable(isBuilt(building));
}

void ConstructionPanel::Choose_Next(std::string Direction) {
    const auto isShown = [](const Ref<ConstructionButton>& card) { return card->object().isOn(); };
    if (const Ref<ConstructionButton> next = neighbour(AllMyButtons, CurrentCB, Direction, isShown)) next->Clicked();
}

// Whoever is out on an expedition can be looked after at any time.
void ConstructionPanel::offerUse() {
    const Building& building = *CurrentlySelectedBuilding;
    // Two separate questions: usable is whether it can be used at all, waits whether it must rest
    // first. The remaining time replaces the word only when both hold, so an unbuilt building
    // never shows a countdown.
    const bool usable = building.Can_Be_Used && isBuilt(building), waits = isResting(building) && !building.IsExpeditionBase;
    UseButton->setInteractable(usable && !waits);
    UseButtonText->setText(usable && waits ? inWaitingColour(timeLeft(building)) : (usable ? UseStringData : CanNotUseStringData)->Give_Me_Translation());
}

void ConstructionPanel::UpdateCooldown() {
    if (!CurrentlySelectedBuilding) return;
    // The description of an expedition base contains its return time, so the whole view is
    // redrawn. For the others the time stands on the use button alone.
    if (CurrentlySelectedBuilding->IsExpeditionBase && isBuilt(*CurrentlySelectedBuilding)) return ThisCBClicked(CurrentCB);
    offerUse();
}

void ConstructionPanel::UpdateCBz() {
    // Stops at the number of buildings, since the cards beyond it have none inserted and UpdateCB
    // would dereference null.
    for (std::size_t i = 0; i < Buildings_To_LoadUp.size(); ++i) AllMyButtons[i]->UpdateCB();
}

void ConstructionPanel::OnUse() {
    // The button's state stands for all the conditions worked out in offerUse, so a call that
    // didn't come from a press is held to them as well.
    if (!CurrentlySelectedBuilding || !UseButton->interactable) return;
    Building& building = *CurrentlySelectedBuilding;
    // The cooldown is already running when Use is called. A building with no base cooldown keeps
    // its record untouched and can be used again at once.
    if (building.BaseCooldown > 0) {
        building.MyBuildingData->CurrentCooldown = building.BaseCooldown;
        UpdateCooldown();
    }
    logInfo("온유즈");
    building.Use();
    UpdateCBz();
}

void ConstructionPanel::ConstructOrUpgrade() {
    // CurrentCB needs no check of its own: it is set and cleared together with the selected
    // building.
    if (!CurrentlySelectedBuilding || !canGoOn(*CurrentlySelectedBuilding)) return;
    Building& building = *CurrentlySelectedBuilding;
    BuildingData& record = *building.MyBuildingData;
    Unit& player = *thePlayer();
    playAtCamera(SoundManager::instance->ConstructionSound);
    restart(CurrentCB->UpgradedEffect);

    // Payment comes before the price is raised below, or the player would be charged for the level
    // after this one.
    for (const Material& one : allMaterials()) takeFrom(player, kindOf(one), costOf(building, one));
    ++record.Level;
    // Level has already gone up, so the first building adds growth twice. With a price of 20 and a
    // growth of 5, reaching level 1 makes the next price 20 + 5 * 2 = 30, and reaching level 2
    // makes it 30 + 5 * 3 = 45.
    for (const Material& one : allMaterials()) record.*one.nextLevel += building.*one.growth * (record.Level + 1);
    player.UpdateStat();   // some buildings strengthen him for good
    ThisCBClicked(CurrentCB);
    UpdateCBz();
    // Comes last because ThisCBClicked sets the same button's state through offerNextLevel.
    ConstructButton->rest(double_tap);   // its second half would pay for another level
}

void ConstructionPanel::Press_Deed() {
    // Presses the button instead of calling the deed itself. A building that stands is always
    // used, so upgrading it takes the construct button.
    if (CurrentlySelectedBuilding) (isBuilt(*CurrentlySelectedBuilding) ? UseButton : ConstructButton)->click();
}

void ConstructionPanel::BuildingEffectShowDetail() {
    Building& building = *CurrentlySelectedBuilding;
    const int now = building.MyBuildingData->Level;
    std::string text;
    // Starts at the present level and leaves out those already passed: level 2 of 4 lists 2, 3 and
    // 4. Needs a level of at least 1 for alwaysOn, which is why ThisCBClicked enables InfoButton
    // only for what is built.
    for (int of = now; of <= static_cast<int>(building.Effects.size()); ++of) {
        const std::string line = "ㆍLv." + std::to_string(of) + " : " + building.Give_Me_Desc(of) + alwaysOn(building, of);
        text += (of == now ? line : coloured(line, grey)) + "\n\n";
    }
    InfoPanel->setOn(true);
    InfoText_Title->setText(building.BuildingName->Give_Me_Translation() + " [Lv." + std::to_string(now) + "]");
    InfoText->setText(text);
    InfoText->object().getUpward<ScrollView>()->setVertical(1);   // whatever was read last
}

void ConstructionPanel::Activate_Workbench() { MyWorkbench->Activate(); }

// --- the way in and out

void UIManager::OpenBuildingPanel() {
    GameManager& game = *GameManager::instance;
    // Asked before anything is touched, so a refusal leaves interface, resolution and game as they
    // were.
    if (!game.CheckCanSave()) return SoundManager::instance->PlayErrorSound();
    HideAllUI();
    game.SetResolution(ResolutionType::High, true);
    game.PauseGame();
    ConstructionPanel->object().setOn(true);
    ConstructionPanel->Activate();
    ConstructTutorialArrow1->setOn(false);
}

void UIManager::CloseBuildingPanel() {
    GameManager& game = *GameManager::instance;
    // Undoes what OpenBuildingPanel did; a state changed there needs its counterpart here. The
    // scene is told last, when the game runs again and the panel is hidden.
    UnHideUI();
    game.SetResolution(ResolutionType::Low, false);
    game.ResumeGame();
    ConstructionPanel->object().setOn(false);
    SceneLoader::instance->OnConstructionPanelClose();
}

void UIManager::OpenSafeOption() { SafeOption->setOn(true); }
void UIManager::On_Safe_Deposit() { openBag(*this, thePlayer()); }
void UIManager::On_Safe_PickUp() { openBag(*this, GameManager::instance->Player_Safe); }
