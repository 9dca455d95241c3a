// A room of the inn in which cut-scenes play. From InitilizeEvent to FinalizeEvent its doors stay shut and
// everybody but the scene's own heroes is hidden; afterwards they are back where they stood. Locks nest.
#pragma once

#include "world/scene/rooms/InnRoomActor.h"

#include <vector>

namespace inn {

class CutSceneRoomActor : public InnRoomActor {
public:
    void InitilizeEvent(const std::vector<std::shared_ptr<HeroData>>& eventHeroes) override;
    void FinalizeEvent() override;
    bool IsLevelLocked() const override { return levelLockCount > 0; }
    // Announces their return; it reveals nobody.
    void CreateRestoreEffectForAllHeroFromDisappearance() override;
    static void RestoreFromDisappearance(HeroActor& hero, Vec3 position);

protected:
    void LockLevel();
    void UnlockLevel();
    // One who is hidden already is left alone, now and afterwards.
    virtual void DisappearHeroExceptEventHero(HeroActor& hero, bool createEffect);
    void RemoveEventTargetsFromDisappearedList(const std::vector<std::shared_ptr<HeroData>>& eventHeroes);

private:
    struct HiddenHero {
        Ref<HeroActor> Actor;
        Vec3 Position;
    };

    void RestoreAllHeroFromDisappearance();
    void ShutDoors();

    int levelLockCount = 0;
    std::vector<HiddenHero> disappearedHeroes;
};

} // namespace inn
