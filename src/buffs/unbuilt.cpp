// Declared and called, not built yet: whoever builds one deletes its line here.
#include "buffs/ability_screen.h"
#include "buffs/food_effect.h"
#include "buffs/perk.h"
#include "buffs/perk_screen.h"
#include "engine/core/not_built.h"

// Each body passes its own qualified name to notBuilt and does nothing else, so callers compile
// and link. The text is typed by hand and no compiler compares it with the function, so a renamed
// method needs its text changed too. A second definition of the same member elsewhere is a link
// error, which is why the line here has to go once there is a real body.
void AbilityDisplayer::OnClick() { notBuilt("AbilityDisplayer::OnClick"); }
void AbilityPanel::Initialize() { notBuilt("AbilityPanel::Initialize"); }
void AbilityPanel::Sync() { notBuilt("AbilityPanel::Sync"); }
void AbilityPanel::ResetButtons() { notBuilt("AbilityPanel::ResetButtons"); }
// ThisOne isn't read, but it stays in the list because the definition has to match the declaration
// in the class.
void AbilityPanel::AP_Clicked(Ref<AbilityDisplayer> ThisOne) { notBuilt("AbilityPanel::AP_Clicked"); }
void AbilityPanel::Learn() { notBuilt("AbilityPanel::Learn"); }
void AbilityPanel::Upgrade() { notBuilt("AbilityPanel::Upgrade"); }
void AbilityPanel::Activate() { notBuilt("AbilityPanel::Activate"); }
void AbilityPanel::DeActivate() { notBuilt("AbilityPanel::DeActivate"); }
void AbilityPanel::ShowDetail() { notBuilt("AbilityPanel::ShowDetail"); }

// The nine parameters have the same types and order as those of Deal_Damage::Do, and none is read
// here. Change the list in the declaration and here together, or the definition matches no member.
void Effect_FoodCommon::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("Effect_FoodCommon::Do"); }
// What notBuilt returns becomes the text, so it has to convert to std::string. isBlocked and
// passOn return the same call as a bool, so a change to its result type touches them as well.
std::string Effect_FoodCommon::Give_Me_Desc_OfItem(Shared<Item> FromItem) { return notBuilt("Effect_FoodCommon::Give_Me_Desc_OfItem"); }

void Perk_CharInfo_Manager::Initialize(Ref<Unit> TargetUnit) { notBuilt("Perk_CharInfo_Manager::Initialize"); }
void Perk_CharInfo_Manager::On_MyInfo_Button() { notBuilt("Perk_CharInfo_Manager::On_MyInfo_Button"); }
void Perk_CharInfo_Manager::On_CompanionInfo_Button() { notBuilt("Perk_CharInfo_Manager::On_CompanionInfo_Button"); }
void Perk_CharInfo_Manager::On_Initial_PerkDisplay_Button() { notBuilt("Perk_CharInfo_Manager::On_Initial_PerkDisplay_Button"); }
void Perk_CharInfo_Manager::On_Reputation_Button() { notBuilt("Perk_CharInfo_Manager::On_Reputation_Button"); }
void Perk_CharInfo_Manager::UnPrevent() { notBuilt("Perk_CharInfo_Manager::UnPrevent"); }
void Perk_CharInfo_Manager::On_PCM_Close() { notBuilt("Perk_CharInfo_Manager::On_PCM_Close"); }
void Perk_CharInfo_Manager::Update_This_Unit_Info(Ref<Unit> unit) { notBuilt("Perk_CharInfo_Manager::Update_This_Unit_Info"); }
void Perk_CharInfo_Manager::Sync_Perk_List(Ref<Unit> ThisUnit) { notBuilt("Perk_CharInfo_Manager::Sync_Perk_List"); }
void Perk_CharInfo_Manager::On_PerkDisplayer_Click(Ref<PerkDisplayer> ThisPD) { notBuilt("Perk_CharInfo_Manager::On_PerkDisplayer_Click"); }
void Perk_CharInfo_Manager::Learn_Or_Upgrade_Check() { notBuilt("Perk_CharInfo_Manager::Learn_Or_Upgrade_Check"); }
void Perk_CharInfo_Manager::LearnPerk() { notBuilt("Perk_CharInfo_Manager::LearnPerk"); }
void Perk_CharInfo_Manager::UpgradePerk() { notBuilt("Perk_CharInfo_Manager::UpgradePerk"); }
void Perk_CharInfo_Manager::Update_Remaining_Perk_Points() { notBuilt("Perk_CharInfo_Manager::Update_Remaining_Perk_Points"); }
void Perk_CharInfo_Manager::De_Select_Current_PD() { notBuilt("Perk_CharInfo_Manager::De_Select_Current_PD"); }
void Perk_CharInfo_Manager::UpdatePD() { notBuilt("Perk_CharInfo_Manager::UpdatePD"); }
void Perk_CharInfo_Manager::Toggle_Attribute() { notBuilt("Perk_CharInfo_Manager::Toggle_Attribute"); }
// Attribute_ID comes by value, so the function owns its text and the caller's string may go away.
void Perk_CharInfo_Manager::On_AttributeInfo(std::string Attribute_ID) { notBuilt("Perk_CharInfo_Manager::On_AttributeInfo"); }
void Perk_CharInfo_Manager::Add_Strength() { notBuilt("Perk_CharInfo_Manager::Add_Strength"); }
void Perk_CharInfo_Manager::Add_Constitution() { notBuilt("Perk_CharInfo_Manager::Add_Constitution"); }
void Perk_CharInfo_Manager::Add_Dexterity() { notBuilt("Perk_CharInfo_Manager::Add_Dexterity"); }
void Perk_CharInfo_Manager::Add_Inteligence() { notBuilt("Perk_CharInfo_Manager::Add_Inteligence"); }
void Perk_CharInfo_Manager::Add_Wisdom() { notBuilt("Perk_CharInfo_Manager::Add_Wisdom"); }
void Perk_CharInfo_Manager::Add_Charisma() { notBuilt("Perk_CharInfo_Manager::Add_Charisma"); }
void Perk_CharInfo_Manager::ApplyAttribute() { notBuilt("Perk_CharInfo_Manager::ApplyAttribute"); }
void Perk_CharInfo_Manager::Update_Attribute(Ref<Unit> unit) { notBuilt("Perk_CharInfo_Manager::Update_Attribute"); }
void Perk_CharInfo_Manager::DisableAttributeTextAndEnableDetailText() { notBuilt("Perk_CharInfo_Manager::DisableAttributeTextAndEnableDetailText"); }
// The co_return makes this function a coroutine, and so the compiler creates the Routine that the
// caller receives. Without it the function would run off its end without returning a Routine,
// which is undefined behaviour.
Routine Perk_CharInfo_Manager::WaitAndDisableAttribute() { notBuilt("Perk_CharInfo_Manager::WaitAndDisableAttribute"); co_return; }
