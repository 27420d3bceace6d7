#include "ui/dialogue/conversation.h"

#include "core/game_manager.h"
#include "core/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "ui/ui_manager.h"

namespace {

Ref<Conversation> firstNamed(const std::vector<Ref<Conversation>>& conversations, const std::string& name) {
    for (Ref<Conversation> one : conversations)
        if (one && one->name() == name) return one;
    return nullptr;
}

}  // namespace

// The scene's own conversation wins over the shared one.
Ref<Conversation> UIManager::QueryThisConv(const std::string& ID) {
    const Ref<Conversation> shared = firstNamed(GameManager::instance->ConvDB, ID);
    const Ref<Conversation> local = SceneLoader::instance ? firstNamed(SceneLoader::instance->SceneConvz, ID) : nullptr;
    if (local && shared) logWarning("<color=red>경고</color> : 같은 이름의 대화가 씬과 DB에 동시에 존재함! -- ID : " + ID);
    if (!local && !shared) logWarning("<color=red>경고</color> : " + ID + " 의 대화를 씬과 DB에서 모두 찾지못함 x_x! 게임 업데이트 maybe?");
    return local ? local : shared;
}
