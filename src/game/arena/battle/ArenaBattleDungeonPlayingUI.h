// The battle screen of both arenas: above a dungeon's, it has both sides' names, power, life and damage, the
// clock, and the banner of the sudden death. It stands in UI2/Dungeon/DungeonPlayingUI.
#pragma once

#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"
#include "wire/Arena.h"

namespace inn {

class UiArenaMatchedPlayer;

// One side's damage, in digits that jump when it grows.
class NumberPresentor : public Component {
public:
    NAMED_MEMBER_ENUM(FillDirection, LeftToRight, RightToLeft);

    ActorFoeType FoeType{};
    FillDirection Direction{};
    std::vector<Ref<Sprite>> NumberSprites; // from the right
    Vec3 ScaleOnHit{1.5f, 1.5f, 1.5f};

    void Reset();
    void Show(int number); // digits beyond the last slot are dropped
    void OnUpdate() override;

private:
    int lastKnownNumber = -1;
    Tween prevTweener;
};

class ArenaBattleSuddenDeathUIComponents : public Component {
public:
    Ref<Object> Contents, Background, TextTextureGroup;
    Ref<PictureWidget> TextTextureBase, TextTextureGlow, DecoL, DecoR;
    Ref<Label> DescriptionLabel;

    void Init();
    void Show() { Contents->SetActive(true); }
    void Hide() { Contents->SetActive(false); }
};

// Slides the banner in and lets it glow. It stays until the next fight.
class ArenaBattleSuddenDeathUIControl : public Component {
public:
    Ref<ArenaBattleSuddenDeathUIComponents> components;

    void Init();
    void Begin();

private:
    void SlideIn(Object& part, float fromX, float delay, float seconds, Easing easing);

    std::vector<Tween> tweens;
};

class ArenaBattleDungeonPlayingUI : public ModuleDungeonPlayingUIBase {
public:
    void Init(StageData& stage) override;
    void Reset() override;

    // --- From the controller
    void ShowIntro(const ArenaPlayerInfo& player, const ArenaPlayerInfo& enemy);
    void ShowTopBar(const Text& player, int playerPower, const Text& enemy, int enemyPower); // in its place
    void HideTopBar();
    void ShowLife(float player, float enemy);
    void ShowTime(float seconds);
    void BeginSuddenDeath() { SuddenDeathUIControl->Begin(); }

private:
    Ref<ArenaBattleSuddenDeathUIControl> SuddenDeathUIControl;
    Ref<Object> ArenaTopBarObject;
    Ref<Label> TimerLabel, PlayerUserName, EnemyUserName, PlayerUserPower, EnemyUserPower;
    Ref<Sprite> PlayerHPGaugeSprite, EnemyHPGaugeSprite;
    Ref<NumberPresentor> PlayerDamages, EnemyDamages;
    // Beside the screen, which is switched off while the camera flies in.
    Ref<Object> ArenaUI;
    Ref<UiArenaMatchedPlayer> PlayerIntroUI, EnemyIntroUI;
};

} // namespace inn
