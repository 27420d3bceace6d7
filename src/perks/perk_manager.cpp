#include "perks/perk.h"

#include "engine/core/scenes.h"
#include "perks/perk_gains.h"
#include "perks/perk_screen.h"

namespace {

// A perk without a list of levels has one for each effect on its template, in their order. A level of few words goes on like the
// one before: it says only what is different.
void readLevels(Perk& perk) {
    if (!perk.Perk_Effects_PerLevel.empty() || perk.ALL_Level_Effect) return;
    perk.Perk_Effects_PerLevel = perk.object().all<Perk_Effect>();
    const Perk_Gain* before = nullptr;
    for (Ref<Perk_Effect> effect : perk.Perk_Effects_PerLevel) {
        auto* gain = dynamic_cast<Perk_Gain*>(effect.get());
        if (gain && before && !gain->Effect_Desc) {
            gain->Gain = before->Gain;
            gain->Effect_Desc = before->Effect_Desc;
            gain->DMGColor = before->DMGColor;
            if (!gain->BuffToApply) gain->BuffToApply = before->BuffToApply;
            if (!gain->Buff2) gain->Buff2 = before->Buff2;
        }
        before = gain;
    }
}

}  // namespace

// What has an id in the data is in the game. A list that the data fills by hand stays as it is.
void PerkManager::onActivate() {
    if (ALL_Perks.empty()) Update_Perk_List();
    else Construct_Dic();
    instance = this;
}

void PerkManager::Update_Perk_List() {
    logInfo("퍽 리스트를 업데이트 합니다...");
    ALL_PERK_ASSETS.clear();
    ALL_Perks.clear();
    Initial_Perks.clear();
    for (Ref<Object> one : Templates::all()) {
        const Ref<Perk> perk = one->get<Perk>();
        if (!perk || perk->id.empty()) continue;   // without an id it is only what others are made of
        readLevels(*perk);
        ALL_PERK_ASSETS.push_back(one);
        ALL_Perks.push_back(perk);
        if (perk->isInitialPerk) Initial_Perks.push_back(perk);
    }
    Construct_Dic();
    if (PCM) PCM->UpdatePD();
    logInfo("퍽 리스트 업데이트 완료.");
}

void PerkManager::Construct_Dic() {
    Perk_Dic.clear();
    for (Ref<Perk> perk : ALL_Perks)
        if (!Perk_Dic.emplace(perk->id, perk).second) logWarning("<color=lime>경고 : </color>중복 아이디 발견 - " + perk->name());
}

Ref<Perk> PerkManager::QueryPerk(const std::string& ID) {
    if (const auto found = Perk_Dic.find(ID); found != Perk_Dic.end()) return found->second;
    logWarning("<color=red> 경고 </color> : " + ID + " 의 퍽을 찾을 수 없음!");
    return nullptr;
}
