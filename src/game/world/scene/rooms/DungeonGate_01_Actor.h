// The room from which parties leave: beside its two doors a gate, with fires, a glowing mark on the floor
// and a worm hole in its portal. The portal has one look for each kind of dungeon.
#pragma once

#include "engine/world/ParticleEffect.h"
#include "world/scene/rooms/InnRoomActor.h"

namespace inn {

class DungeonGate_01_Actor : public InnRoomActor {
public:
    static constexpr int NormalDungeonIndex = 0, InfiniteDungeonIndex = 1, RaidDungeonIndex = 2;
    static constexpr int DungeonTypeCount = 3;

    void SetDungeonAs(int typeIndex);
    void SetDungeonAsNormalDungeon() { SetDungeonAs(NormalDungeonIndex); }
    void ChangeWormHoleColor(int typeIndex);

    // It swirls as long as anybody holds it open.
    void OpenWormHole();
    void CloseWormHole();
    Ref<ParticleEffect> WormHoleEffect;

    void OnAssetLoaded() override;
    void OnFirstAppeared(ScreenType) override { BlendAnimation(IdleClipName()); }
    void OnFlagClicked() override { SwingLevelFlagImmediately(); }
    void OnUIButton1Clicked() override {}
    void OnUIButton2Clicked() override {}

    // --- Not used by the game yet
    void SetDungeonAsRaidDungeon() { SetDungeonAs(RaidDungeonIndex); }

private:
    struct Look {
        Ref<Object> FloorGlow, FloorGlowEffect;
        Ref<Object> Surface; // of the portal
    };

    void DisableButtons();
    void InitEffects();

    std::array<Look, DungeonTypeCount> looks;
    int WormHoleUseCount = 0;
};

} // namespace inn
