/*
 * Indexes the perks by id on activation and answers lookups from that index.
 */
#include "buffs/perk.h"

void PerkManager::onActivate() {
    Construct_Dic();
    instance = this;
}

void PerkManager::Construct_Dic() {
    Perk_Dic.clear();
    // emplace keeps what is there: of two perks with one id, the earlier in ALL_Perks stays and
    // the later is only logged.
    for (Ref<Perk> perk : ALL_Perks)
        if (!Perk_Dic.emplace(perk->id, perk).second) logWarning("<color=lime>경고 : </color>중복 아이디 발견 - " + perk->name());
}

Ref<Perk> PerkManager::QueryPerk(const std::string& ID) {
    if (const auto found = Perk_Dic.find(ID); found != Perk_Dic.end()) return found->second;
    logWarning("<color=red> 경고 </color> : " + ID + " 의 퍽을 찾을 수 없음!");
    return nullptr;
}
