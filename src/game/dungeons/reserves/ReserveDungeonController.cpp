#include "dungeons/reserves/ReserveDungeonController.h"

#include "battle/rules/HeroActorBuffControl.h"
#include "battle/skills/ActiveSkillController.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/PlayingScreens.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

BINDABLE(ReserveDungeonController, BattleDungeonController);

namespace {

float MillisecondsUntil(UTCDateTime moment) {
    return static_cast<float>((moment - TimeManager::Now()).TotalMilliseconds());
}

// Nothing that it was doing or suffering goes on where there is no level.
void StandDown(HeroData& hero) {
    HeroActor& actor = *hero.Actor;
    if (!actor.AmIAlive)
        return;
    hero.ActiveSkillController->Cancel();
    actor.buffControl->ClearAll();
    actor.moveControl->Stop();
    actor.ChangeState(HeroActorStateType::BStand);
}

} // namespace

ReserveDungeonController::ReserveDungeonController(StageType type, int heroTagSeconds)
    : BattleDungeonController(type), HeroTagSeconds(heroTagSeconds) {}

ReserveDungeonController& ReserveDungeonController::Of(StageType type) {
    return dynamic_cast<ReserveDungeonController&>(ModuleDungeonControllerBase::Of(type));
}

void ReserveDungeonController::InitReserves(HeroDataList enteredHeroes) {
    _enteredHeroes = std::move(enteredHeroes);
    _heroTagCoolTime.reset();
    isReturning = _haveToShowResultPopup = false;
    if (!std::exchange(followsView, true))
        MainViewTargetGroupController::Instance->OnViewChangedHandler +=
            Bind(this, &ReserveDungeonController::MoveIntoDungeon);
}

BattleDungeonPlayingUI* ReserveDungeonController::ReserveScreen() const {
    return dynamic_cast<BattleDungeonPlayingUI*>(GetBattleScreen());
}

int ReserveDungeonController::SkippableWaveIndex(const std::vector<WaveData>& waveDataList, int power,
                                                 int maxWave) {
    const int limit = std::min(maxWave, static_cast<int>(waveDataList.size())) - 1; // one wave stays
    int skipped = 0;
    while (skipped < limit && waveDataList[skipped].SkipPower <= power)
        ++skipped;
    return skipped - 1;
}

int ReserveDungeonController::LivingHeroCount() const {
    return static_cast<int>(std::ranges::count_if(
        _enteredHeroes, [](const auto& hero) { return hero->Actor && hero->Actor->AmIAlive; }));
}

HeroDataList ReserveDungeonController::FieldHeroes() const {
    HeroDataList heroes;
    for (const Ref<HeroActor>& actor : AllFriendList())
        heroes.push_back(actor->HeroData);
    return heroes;
}

void ReserveDungeonController::OnFixedUpdate() {
    BattleDungeonPlayingUI* const screen = ReserveScreen();
    if (!screen)
        return;
    if (_helpItem) {
        const float remain = MillisecondsUntil(_helpItemEndTime);
        screen->UpdateHelpItemRemainTime(remain, HelpItemSeconds);
        if (remain <= 0)
            ExpireHelpItem(_helpItem);
    }
    if (_heroTagCoolTime) {
        const float remain = MillisecondsUntil(*_heroTagCoolTime);
        screen->UpdateHeroTagCoolTime(remain, HeroTagSeconds);
        if (remain <= 0)
            _heroTagCoolTime.reset();
    }
}

// --- The potion

void ReserveDungeonController::UseHelpItem(const ItemGenBaseSpec* item) {
    ExpireHelpItem(_helpItem);
    if (!stage) // the run has ended meanwhile
        return;
    _helpItem = item;
    _helpItemEndTime = TimeManager::Now().AddSeconds(HelpItemSeconds);
    for (const auto& hero : _enteredHeroes)
        hero->Parameters.SetItemBuff(item);
}

void ReserveDungeonController::ExpireHelpItem(const ItemGenBaseSpec* item) {
    if (!item || item != _helpItem)
        return;
    for (const auto& hero : _enteredHeroes)
        hero->Parameters.RemoveItemBuff(item);
    _helpItem = nullptr;
    if (BattleDungeonPlayingUI* const screen = ReserveScreen())
        screen->ClearHelpItem();
}

// --- Tagging

bool ReserveDungeonController::CanTagHero() const {
    return !_heroTagCoolTime || *_heroTagCoolTime <= TimeManager::Now();
}

void ReserveDungeonController::ReplaceHero(HeroData& dest, HeroData& src) {
    if (!stage || isReturning || IsBossDefeated || LevelData().LiveFriendCount() == 0)
        return;
    ReplaceHeroWithoutSkillAndCool(dest, InfiniteDungeonReplaceTargetHeroInfo::Of(dest), src, true);
    src.ActiveSkillController->UseSkill();
    _heroTagCoolTime = TimeManager::Now().AddSeconds(HeroTagSeconds);
}

void ReserveDungeonController::ReplaceHeroWithoutSkillAndCool(
    HeroData& dest, const InfiniteDungeonReplaceTargetHeroInfo& place, HeroData& src, bool removeDest) {
    // The fallen give no bonus: their deaths have taken it away.
    for (const auto& hero : FieldHeroes()) {
        if (dest.Actor->AmIAlive)
            hero->Parameters.RemovePartyBuffPassiveSkillValue(dest);
        if (hero->Actor->AmIAlive) // it gets theirs anew when it comes back
            dest.Parameters.RemovePartyBuffPassiveSkillValue(*hero);
    }
    if (removeDest)
        StandDown(dest);
    HeroProcedure::ReplaceHeroData(LevelData(), dest, place, src, removeDest);

    HeroDataList field = FieldHeroes();
    for (const auto& hero : field)
        hero->Parameters.AddPartyBuffPassiveSkillValue(src);
    std::erase_if(field, [](const auto& hero) { return !hero->Actor->AmIAlive; });
    src.Parameters.SetPartyBuffPassiveSkillValue(field);
    ReserveScreen()->BattleUIController->RefreshSkillButtons();
}

// --- The end

void ReserveDungeonController::OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) {
    if (doNotSendHeroDeathMission)
        WithdrawPartyBuffs(lvData, hero);
    else if (!isReturning)
        BattleDungeonController::OnPartyMemberDied(lvData, hero);
    if (BattleDungeonPlayingUI* const screen = ReserveScreen())
        screen->UpdateHeroRemainCountLabel();
}

Routine ReserveDungeonController::WaitDead(std::shared_ptr<HeroData> hero) {
    if (IsStageCleared) // the victory stands
        co_return;
    CloseWindowsIfWatched();
    co_await Until([hero] { return !hero->Actor || hero->Actor->isKilled; });
    SendClearedInfo();
    AllPartyDied = true;
    Screen().CloseWaveGauge();
    Screen().DisableSkillButtons();
    co_await cameraMoveControl.PlayDeathCamera();
}

void ReserveDungeonController::SendClearedInfo() {
    if (!stage || std::exchange(isReturning, true))
        return;
    if (BattleDungeonPlayingUI* const screen = ReserveScreen())
        screen->HideInfiniteGroup();
    CloseWindowsIfWatched();
    RequestReturn();
}

void ReserveDungeonController::OnReturned(bool showsVictory) {
    _haveToShowResultPopup = true;
    if (showsVictory)
        return ShowVictory();
    LevelData().OnDungeonCleared();
    OpenRewardPopUp();
}

void ReserveDungeonController::RemoveDungeonAndHeroActors(inn::LevelData& lvData) {
    ExpireHelpItem(_helpItem); // before all buffs are reset
    BattleDungeonController::RemoveDungeonAndHeroActors(lvData);
}

void ReserveDungeonController::OpenRewardPopUp() {
    if (IsWatched() && std::exchange(_haveToShowResultPopup, false))
        ShowResult();
}

void ReserveDungeonController::MoveIntoDungeon(inn::ScreenType screenType) {
    if (screenType == ScreenType::ScenarioDungeon)
        OpenRewardPopUp();
}

} // namespace inn
