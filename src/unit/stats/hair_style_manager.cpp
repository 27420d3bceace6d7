/*
 * Finds hair styles by id in a dictionary that is copied from the list at the start, so later
 * changes to the list don't reach it.
 */
#include "unit/stats/hair_style_manager.h"

#include "engine/core/log.h"

#include <algorithm>

void HairStyleManager::onStart() {
    instance = this;
    for (const HairStyle2& style : HairStyleList)
        if (!HairStyle_Dictionary.emplace(style.ID, style).second)
            logError(name() + ".HairStyleList: two styles have the id \"" + style.ID + "\"; the first one counts");
}

// The pointer leads into the dictionary; an unknown id gives null.
const HairStyle2* HairStyleManager::FindStyle(const std::string& id) const {
    const auto found = HairStyle_Dictionary.find(id);
    return found == HairStyle_Dictionary.end() ? nullptr : &found->second;
}

Sprite HairStyleManager::QueryThisHairStyle(const std::string& id) {
    const HairStyle2* style = FindStyle(id);
    return style ? style->MySprite : Sprite{};
}

// Compares sprites, not ids, and extends only the list: FindStyle knows the new styles once
// onStart has run after this.
void HairStyleManager::UpdateHairStyleManager() {
    for (Sprite sprite : HairSprites) {
        if (std::ranges::find(HairStyleList, sprite, &HairStyle2::MySprite) != HairStyleList.end()) continue;
        logInfo("헤어 객체를 찾지못해서 객체 생성 : " + std::string(sprite.name()));
        HairStyleList.push_back({.ID = std::string(sprite.name()), .MySprite = sprite});
    }
}
