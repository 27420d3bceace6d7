/*
 * Builds the table from IDs to prefixes at the start and answers lookups from it; prefixes listed
 * later are unknown until Construct_Dic runs again.
 */
#include "items/prefixes.h"

#include "engine/core/log.h"
#include "engine/core/object.h"

void PrefixDataManager::onStart() {
    if (ALL_PrefixDatas.empty()) Update_Prefix_List();
    Construct_Dic();
    instance = this;
    Done = true;
}

void PrefixDataManager::Construct_Dic() {
    Prefix_Dic.clear();
    // Of several prefixes with one ID, the first in the list stays.
    for (Ref<PrefixData> prefix : ALL_PrefixDatas)
        if (!Prefix_Dic.emplace(prefix->ID, prefix).second)
            logWarning("<color=lime>경고 : </color>중복 아이디 발견 - " + prefix->name());
}

Ref<PrefixData> PrefixDataManager::QueryPrefix(const std::string& ID) {
    if (const auto found = Prefix_Dic.find(ID); found != Prefix_Dic.end()) return found->second;
    logWarning("<color=red> 경고 </color> : " + ID + " 의 프리픽스를 찾을 수 없음!");
    return nullptr;
}
