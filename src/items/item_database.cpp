/*
 * Fills the lists, indexes the definitions by identifier and answers lookups from that index;
 * `instance` is set only after both steps, so code that comes through it finds the index ready.
 */
#include "items/item_database.h"

#include "engine/core/log.h"
#include "engine/core/object.h"
#include "items/item_data.h"

void ItemDataManager::onStart() {
    FillCatalogue();
    Construct_Dic();
    instance = this;
    Done = true;
}

void ItemDataManager::Construct_Dic() {
    ALL_Items_Dic.clear();
    // `emplace` keeps the definition already stored, so of two with the same identifier the
    // earlier wins.
    for (Ref<ItemData> definition : ALL_Items)
        if (!ALL_Items_Dic.emplace(definition->ID, definition).second)
            logWarning("<color=lime>경고 : </color>중복 아이디 발견 - " + definition->name());
}

Ref<ItemData> ItemDataManager::QueryItem(const std::string& ID) {
    if (const auto found = ALL_Items_Dic.find(ID); found != ALL_Items_Dic.end()) return found->second;
    logWarning("<color=red> 경고 </color> : " + ID + " 의 아이템을 찾을 수 없음!");
    return Poop;
}
