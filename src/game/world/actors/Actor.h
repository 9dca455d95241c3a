// Whatever stands in a level and acts: a character (HeroActor) or a prop (PropActor).
//
// ActorControl makes it from its template, the scene owns it, and others hold a Ref. Its level lists it
// and sets ContainingLevel.
#pragma once

#include "app/Owned.h"
#include "engine/core/Component.h"
#include "world/actors/ActorStatus.h"
#include "world/actors/looks/ActorMaterialControl.h"

#include <memory>
#include <vector>

namespace inn {

class CombatHeadEvent;
class LevelActorPropMatrix;
class TavernHeadEvent;
struct LevelData;

class Actor : public Component {
public:
    std::vector<Ref<Object>> BaseModelObjects; // whose renderers are switched
    int instanceID = 0;
    std::shared_ptr<LevelData> ContainingLevel; // none between two levels
    ActorStatus Status;
    ActorMaterialControl MaterialControl;
    Owned<inn::TavernHeadEvent> TavernHeadEvent; // the markers over its head
    Owned<inn::CombatHeadEvent> CombatHeadEvent;
    bool IsTurnOffBySectionClear__TEMP = false; // it has run out of a cleared stage, and stays unseen
    bool DevMeshIsEnabled = false;

    // The first step of a hero's or a prop's Init.
    void InitBase();

    // --- Place
    Vec3 Position() const { return Owner().Position(); }
    Vec3 Forward() const { return Owner().Forward(); }
    void SetPosition(Vec3 position) { Owner().SetPosition(position); }
    void SetContainingLevel(std::shared_ptr<LevelData> level) { ContainingLevel = std::move(level); }
    void RemoveContainingLevel() { ContainingLevel.reset(); }
    // These are false, and the grid is none, outside any level.
    bool IsContainingLevelVisible() const;
    bool IsInInnLevel() const;
    Ref<LevelActorPropMatrix> WalkGrid() const;

    // --- Seen and touched
    void TurnOffRendering() { DisableMesh__TEST(); }
    void TurnOnRendering() { EnableMeshes__TEST(); }
    virtual void DisableMesh__TEST() { SwitchMeshes(false); }
    virtual void EnableMeshes__TEST() { SwitchMeshes(true); }
    void DisablePicking() { Status.SetIsPickable(false); }
    void EnablePicking() { Status.SetIsPickable(true); }

    // --- What it carries
    virtual void RemoveAllProps() {}
    virtual void DestroyAllEffects() {}

    // --- Its end
    virtual void Destroy() {}
    bool IsRemoving() const { return isRemoving; }
    void SetIsRemoving() { isRemoving = true; }

    void OnUpdate() override;

    // --- Not used by the game yet
    virtual void HideAllEffects() {}
    virtual void RevealAllEffects() {}

protected:
    virtual void UpdateChild() {} // each frame, after the status

private:
    void SwitchMeshes(bool on);

    bool isRemoving = false;
};

} // namespace inn
