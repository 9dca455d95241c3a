// A screen from the start of its run to the end.
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"

#include "app/account/PlayerData.h"
#include "battle/kick/FingerKickGauge.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/ScreenParts.h"
#include "dungeons/screen/SkillRowGenerators.h"
#include "engine/animation/StatedTween.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(ModuleDungeonPlayingUIBase, ScreenWaves, ExitButtonControl, VictoryMessagePanel, FailedMessagePanel,
         ReturnToInnButton, VictoryContents, InfiniteGroup, MonsterCountGroup, ReturnToInnLabel,
         GetRewardLabel, Upper, StageName, MonsterCountLabel, HelpItemHolder, HelpItemDescLabel,
         HelpItemDescBack, ClickedGetReward, ClickedReturnToInn);

using PlayingUI = ModuleDungeonPlayingUIBase;

// Only x changes; y and z are read back first, so an object keeps the height that its layout gave
// it.
static void MoveSideways(Object& object, float x) {
    Vec3 place = object.LocalPosition();
    place.x = x;
    object.SetLocalPosition(place);
}

// CurrentStage must be set here, and so for Controller() as well. The click handlers test it
// first, since a click or a late answer can come after the run has ended.
StageType PlayingUI::TypeOfStage() const { return CurrentStage->StageSpec->Type; }

IDungeonController& PlayingUI::Controller() const {
    return ModuleDungeonControllerProcedure::DungeonControllerByStageType(TypeOfStage());
}

// --- A run's life

void PlayingUI::MakeParts() {
    Owner().GetInChildren<SkillControlUIGenerator>(Search::All)->Generate(*this);
    Owner().GetInChildren<FingerKickGaugeGenerator>(Search::All)->Generate();
}

// CurrentStage has to be bound before this call, because the type of the stage is read from it
// before ScreenWaves::Init runs. The screen is used for one run after another, so whatever the
// last run may have left (panels, name, controls) is set anew here. Subclasses call this first and
// then adjust the result.
void PlayingUI::Init(StageData& stage) {
    using enum StageType;
    // The skill row and the kick gauge are generated once. Later runs find BattleUIController set
    // and use the same parts again.
    if (!BattleUIController)
        MakeParts();
    const StageType type = TypeOfStage();
    ScreenWaves::Init(stage);
    BattleUIController->Init(stage);
    BattleUIController->DisableSkillButtons();
    InfiniteGroup->SetActive(type == Infinite || type == GuildRaid);
    // Exactly one of the two groups shows. BattleDungeonPlayingUI::Init reads the state of
    // InfiniteGroup afterwards to decide whether to set up the reserves.
    MonsterCountGroup->SetActive(!InfiniteGroup->IsSelfActive());
    MonsterCountLabel->Text = ConstString.UI_WaveCountLabel;
    // Other types get an empty text, or the name of an earlier run would stay on the reused label.
    StageName->Text = type == Scenario || type == Weekly || type == Guerrilla
                          ? StageSpecNameProcedure::FindUiName(*stage.StageSpec)
                          : "";
    HideVictoryUI();
    ShowFightControls();
    // This has to follow ShowFightControls, which shows the button unconditionally, whereas Init
    // hides it again during a tutorial.
    ExitButtonControl->Init(Bind(this, &PlayingUI::ClickedGiveUp));

    // The item is that of the party to which the first friend belongs. The test for an empty list
    // comes first, because front() needs an element.
    const auto& friends = stage.LevelData->FriendActors;
    if (const auto party = friends.empty()
                               ? nullptr
                               : Player().PartyManager->FindByID(friends.front()->HeroData->OwnerPartyID))
        SetHelpItem(party->Item);
}

void PlayingUI::UpdateContents(float seconds) {
    BattleUIController->UpdateContents(seconds);
    FingerKickGauge->UpdateGauge(seconds);
    // Asked anew on each update, so the upper part comes back by itself once the story's window
    // has closed.
    Upper->SetActive(!MainUiConnector::Instance->WindowStack->FindWindow<UiWinStoryPlayer>());
}

void PlayingUI::HideCommonUI() {
    ScreenWaves::HideCommonUI();
    ShowStageAndHelpItem(false);
}

void PlayingUI::RestoreCommonUI() {
    ScreenWaves::RestoreCommonUI();
    ShowStageAndHelpItem(true);
}

void PlayingUI::Reset() {
    ScreenWaves::Reset();
    BattleUIController->ResetSkillButtons();
}

// --- The help item

void PlayingUI::SetHelpItem(const ItemGenBaseSpec* item) {
    // Kept beyond this call: ShowStageAndHelpItem reads it to leave an empty holder hidden, and
    // the description is made from it on a click.
    _helpItem = item;
    HelpItemHolder->Owner().SetActive(item);
    StandardIconHandler& icon = HelpItemHolder->Icon();
    if (!item)
        return icon.ClearAndShowBaseBackgroundImage();
    // InitInfiniteGroup moves this same holder to x 190 later in the start of a run, so the usual
    // place has to be restored for the next one.
    HelpItemHolder->Owner().SetLocalPosition({268, -390, 0});
    icon.UpdateFrom(item, true);
    icon.SetClickHandler(Bind(this, [this](StandardIconHandler&, bool) { ShowHelpItemDescription(); }));
}

void PlayingUI::ShowHelpItemDescription() {
    constexpr float padding = 52, overhang = 43;
    HelpItemDescLabel->Text = HelpItemStringMaker::HelpItemDescription(_helpItem);
    // The text is set first because the width is measured from it. With a text 200 wide and the
    // holder at x 268, the back becomes 252 wide and is placed at 268 - 126 + 43 = 185. Half the
    // width is taken off, so a longer text grows to the left and the right edge stays 43 beyond
    // the holder's x.
    HelpItemDescBack->Size.x = HelpItemDescLabel->ShownSize().x + padding;
    MoveSideways(HelpItemDescBack->Owner(),
                 HelpItemHolder->Owner().LocalPosition().x - HelpItemDescBack->Size.x / 2 + overhang);
    PlayTweensBelow(HelpItemDescBack->Owner());
}

void PlayingUI::ShowStageAndHelpItem(bool isShown) {
    HelpItemHolder->Owner().SetActive(isShown && _helpItem);
    StageName->Owner().SetActive(isShown);
    // The description is put away whether the rest is shown or hidden; only a click on the item
    // brings it up. Its tweens are stopped first, since a running one could set the alpha again.
    KillTweensOf(HelpItemDescBack->Owner());
    HelpItemDescBack->Alpha = 0;
}

// --- Its end

void PlayingUI::ShowFightControls() {
    HideFailUI();
    BattleUIController->SetActive(true);
    ShowStageAndHelpItem(true);
    FingerKickGauge->Init();
    ExitButtonControl->Show();
}

void PlayingUI::HideFightControls() {
    BattleUIController->SetActive(false);
    ShowStageAndHelpItem(false);
    FingerKickGauge->Hide();
    HideExitButton();
}

void PlayingUI::HideExitButton() { ExitButtonControl->Hide(); }

void PlayingUI::PlaceReturnButton(bool isCentred) { MoveSideways(*ReturnToInnButton, isCentred ? 0 : -160); }

// The controls go first, through the virtual HideFightControls, so that a subclass can put away
// its own parts too.
void PlayingUI::ShowVictoryUI() {
    HideFightControls();
    VictoryMessagePanel->SetActive(true);
    ShowFireWorks();
    ShowVictoryDecoAnim();
    // The wait runs on the controller's host because the screen may be inactive just when it is
    // needed. Its handle is kept so that ClickedGetReward can stop it.
    if (CollectsRewardByItself())
        rewardWait = Controller().GetRoutineHost().Start(CollectRewardLater());
}

void PlayingUI::ShowFireWorks() const {
    EffectProcedure::CreateFireworkEffect(*CurrentStage->LevelData->LvRendering);
}

void PlayingUI::ShowVictoryDecoAnim() const {
    if (!VictoryContents)
        return;
    // Grows from 0.3 of its size to the whole in 0.15 seconds of real time, whatever the speed of
    // the game.
    VictoryContents->SetLocalScale(Vec3(0.3f));
    ScaleTo(VictoryContents, Vec3(1), 0.15f).RealTime();
}

// A player who is watching gets two real seconds to see the panel. One who is elsewhere, or leaves
// during that pause, is waited for, and the reward is then collected as soon as this view is
// current again.
Routine PlayingUI::CollectRewardLater() {
    if (IsWatched())
        co_await RealSeconds(2);
    co_await Until([this] { return IsWatched(); });
    ClickedGetReward();
}

// Both the button and CollectRewardLater end here. Whichever comes first hides the panel, so the
// other finds it inactive and the reward is asked for once.
void PlayingUI::ClickedGetReward() {
    if (!CurrentStage || !VictoryMessagePanel->IsSelfActive())
        return;
    rewardWait.Stop();
    HideVictoryUI();
    CloseWaveGauge();
    if (TypeOfStage() == StageType::Pvp) // the server has yet to hear of it
        ClickedReturnToInn();
    else
        ModuleDungeonControllerBase::Of(TypeOfStage()).CollectReward();
}

void PlayingUI::ShowFailUI(LevelData&) {
    HideFightControls();
    FailedMessagePanel->SetActive(true);
}

void PlayingUI::ClickedReturnToInn() {
    if (!CurrentStage) // it has returned already
        return;
    Controller().SendReturnToInnInfo();
    BattleUIController->SetActive(false);
    HideCommonUI();
    HideFailUI();
    CloseWaveGauge();
}

void PlayingUI::ClickedGiveUp() {
    if (!CurrentStage) // the question has outlasted its run
        return;
    // A Pvp run goes straight back, without the controller's GiveUp.
    if (TypeOfStage() == StageType::Pvp)
        return ClickedReturnToInn();
    // The answer may come after this run has ended or another has begun. A weak pointer remembers
    // which stage was meant without keeping it alive.
    ModuleDungeonControllerBase::Of(TypeOfStage())
        .GiveUp(Bind(this, [this, stage = std::weak_ptr(CurrentStage)] {
            // CurrentStage is tested on its own because an expired pointer locks to null, and two
            // nulls would compare equal.
            if (CurrentStage && CurrentStage == stage.lock())
                ClickedReturnToInn();
        }));
}

// --- The skill row

void PlayingUI::EnableSkillButtons() { BattleUIController->EnableSkillButtons(); }
void PlayingUI::DisableSkillButtons() { BattleUIController->DisableSkillButtons(); }
bool PlayingUI::IsAutoBattle() const { return BattleUIController->AutoBattleFlag(); }
void PlayingUI::HideAutoSkillMark() { BattleUIController->HideAutoBattleMark(); }
void PlayingUI::AddManaPoint(HeroActor& hero, float mana) { BattleUIController->AddManaPoint(hero, mana); }
void PlayingUI::OnHeroSkillStartUsing(HeroData& hero) { BattleUIController->OnHeroSkillStartUsing(hero); }
void PlayingUI::OnHeroSkillFire(HeroData& hero) { BattleUIController->OnHeroSkillFire(hero); }
void PlayingUI::OnHeroSkillFinishUsing(HeroData& hero) { BattleUIController->OnHeroSkillFinishUsing(hero); }

void PlayingUI::SetAutoBattle(bool isOn) {
    isOn ? BattleUIController->EnableAutoBattle() : BattleUIController->DisableAutoBattle();
}

} // namespace inn
