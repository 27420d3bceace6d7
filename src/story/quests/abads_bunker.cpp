/*
 * Puts one unit under the player's lead as soon as she is ready, and exchanges another for his
 * transformed self on the same spot.
 */
#include "combat/shots/pooler_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/quests/isabella.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

void IsabellaQuestBunkerScript::ActivateIsabella() {
    if (Isabella_Fake->Master_To_Defend) return;   // he has only gone back to the door
    bringIn(Isabella_Fake);
    whenReady(*this, {Isabella_Fake}, [](Ref<Unit> isabella) { isabella->Master_To_Defend = thePlayer(); });
}

void AbadScript::Abad_Transform() {
    // Read before he is removed, because the new unit and the effect both need the place.
    const Vec3 place = Abad->position();
    removeForGood(Abad);
    // Taken off the scene's list as well, so that whoever goes through it no longer meets him.
    std::erase(SceneLoader::instance->Active_Units, Abad);
    NewAbad->object().setPosition(place);
    PoolerManager::instance->Summon_FX(TransformFX, place.xy());
    bringIn(NewAbad);
}
