// What shows over heads, and what heroes drop, in the pub of the running inn.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/overhead/DamageTextManager.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/presentation/SpeechSpecManager.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/PropActorSpecManager.h"
#include "engine/core/Time.h"
#include "engine/world/Figure.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "heroes/CakePropControl.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "quests/banners/UiSysMsgLevelUp.h"
#include "tests/game/support/GameFixture.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/FloatingTexts.h"
#include "world/markers/HeadEvent.h"
#include "world/markers/SpeechGenerator.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/picking/FingerProcedure.h"
#include "world/props/HeroActorDumpPropChanceControl.h"
#include "world/props/PropActor.h"
#include "world/props/RewardIcons.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {
namespace {

using TextType = DamageTextManager::TextType;

class InThePub : public GameFixture {
protected:
    InThePub() {
        EnterInn();
        pub = Player().LevelManager->FindLevel(LevelType::Pub);
        MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(pub, [] {}, true, 0, 0.1f);
        Advance(0.5);
        HeadEventManager::Instance->DisableAutoSpeak();
    }

    Ref<HeroActor> Bring(std::string_view name, float x, ActorFoeType side = ActorFoeType::Friend) {
        const auto hero = Player().HeroManager->CreateHeroDataWithActor(
            name, ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
        const RoutineHandle made = Game().Start(Player().HeroManager->WaitForActorCreationgDone(hero));
        AdvanceUntil([&] { return !made.IsRunning(); });
        pub->AddActor(*hero->Actor, side, At(x), {0, 180, 0});
        return hero->Actor;
    }
    Vec3 At(float x) const { return pub->LvRendering->Owner().Position() + Vec3(x, 0, 1); }

    static Ref<SpeechBubble> Say(HeroActor& hero, SpeechType type, int line = 0) {
        SpeechBubbleManager& speech = hero.TavernHeadEvent->SpeechBubbleManager;
        speech.CreateSpeechBubble(*Specs().SpeechSpecManager->GetSpeechSpec(type, "Boastful"), line, false);
        return speech.SpeechBubble();
    }
    static std::string Digits(const HeroActor& actor) {
        std::string names;
        for (const Ref<Sprite>& sprite :
             actor.HeroData->DamageTexts.back()->Owner().GetAllInChildren<Sprite>())
            names += sprite->Name + ' ';
        return names;
    }
    static void GoTo(ScreenType view) { MainViewTargetGroupController::Instance->ChangeViewTo(view); }

    std::shared_ptr<LevelData> pub;
};

TEST_F(InThePub, SpeechGivesWayToOtherMarkersAndLaterOnesLieOnTop) {
    const Ref<HeroActor> first = Bring("11_RedHood_01", -3), second = Bring("12_BraveTailor_01", 0.5f);
    const Ref<HeroActor> third = Bring("38_Huntsman_01", 4);
    TavernHeadEvent& markers = *first->TavernHeadEvent;
    const Ref<SpeechBubble> old = Say(*first, SpeechType::Stand), other = Say(*second, SpeechType::SitLoop);
    EXPECT_GT(other->Background->Depth, old->Background->Depth);
    EXPECT_EQ(old->Background->Size.y, 48);
    EXPECT_EQ(other->Background->Size.y, 70);
    const Ref<ButtonIndicator> below =
        third->TavernHeadEvent->ButtonIndicatorManager.Create(ButtonIndicatorType::BoostCook);
    const Ref<ButtonIndicator> above =
        third->TavernHeadEvent->ButtonIndicatorManager.Create(ButtonIndicatorType::PeddlerComplete);
    above->ShowMainQuestNoti();
    EXPECT_FALSE(below->MainSprite->Owner().IsActive());
    EXPECT_FALSE(Say(*third, SpeechType::Stand)->Message->Visible);
    Screenshot("speech");
    Tap("PeddlerCompleteIndicator(Clone)/MainSprite");
    Frame();
    EXPECT_FALSE(above);
    EXPECT_TRUE(below->MainSprite->Owner().IsActive());

    Advance(3);
    const Ref<SpeechBubble> fresh = Say(*first, SpeechType::Walk);
    const Ref<NotificationEffect> sparks =
        markers.NotificationEffectManager.Create(NotificationEffectType::LevelUp);
    EXPECT_FALSE(fresh->Message->Visible);
    TemporalText::Create(*second->HeroData, 0.5f, "+12 gold");
    SimpleStringEffect::Create(*third, "+3");
    Advance(0.4);
    Screenshot("sparks");
    Advance(2);
    EXPECT_FALSE(old || other || sparks || Has("TemporalText(Clone)") ||
                 Has("SimpleStringEffectHeadEvent(Clone)"));
    EXPECT_TRUE(fresh->Message->Visible); // the time of the one before it is not its own

    markers.SetVisibility(false);
    markers.SetVisibility(false);
    EXPECT_FALSE(fresh->Message->Visible);
    markers.SetVisibility(true);
    EXPECT_EQ(markers.GetCurrentType(), HeadEventType::SpeechBubble);

    first->moveControl->SetPosition(At(5.8f)); // in the doorway
    Screenshot("speech-at-the-door");
    const Object& plate = fresh->Background->Owner();
    EXPECT_NEAR(plate.LocalPosition().x + fresh->Background->Size.x * plate.LocalScale().x / 2, 24,
                0.01); // as far from the edge's buttons as its tail lets it
    EXPECT_NEAR(fresh->BackgroundTail->Owner().Position().x, fresh->Owner().Position().x, 0.01);

    const auto isSeenAt = [&](float x) {
        first->moveControl->SetPosition(At(x));
        Frame();
        return fresh->Message->Visible && fresh->Background->Alpha > 0;
    };
    EXPECT_FALSE(isSeenAt(7)) << "behind the door";
    EXPECT_TRUE(isSeenAt(5)) << "who comes in goes on speaking";

    LevelData& lobby = *Player().LevelManager->LobbyLevel;
    lobby.AddActor(*first, ActorFoeType::Friend, lobby.LvRendering->Owner().Position(), {0, 180, 0});
    EXPECT_FALSE(markers.SpeechBubbleManager.SpeechBubble()) << "its line ends at the door";

    // Their managers go with the actors, without a word to them.
    first->Owner().DestroyNow();
    third->Owner().DestroyNow();
    Advance(0.1);
    EXPECT_FALSE(fresh || below);
    Advance(3);
}

TEST_F(InThePub, LinesRepeatNoLongerThanStateAndActorAndNotInACrowd) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", -3);
    SpeechGenerator& speech = *Game().SpeechGenerator;
    const InGameTimeEventManager& timers = *SceneObjects().InGameTimeEventManager;
    const int working = speech.CheckSpeechOnStartingEvent(*hero, SpeechType::Work);
    ASSERT_TRUE(timers.IsRegistered(working));
    speech.CheckSpeechOnTerminatingEvent(hero, static_cast<SpeechType>(99), working); // an end without a row
    EXPECT_FALSE(timers.IsRegistered(working));

    const int walking = speech.CheckSpeechOnStartingEvent(*hero, SpeechType::Walk);
    HeroProcedure::RemoveHeroActorOnly(*hero->HeroData);
    Time().SetScale(20);
    AdvanceUntil([&] { return !timers.IsRegistered(walking); }, 2);
    Time().SetScale(1);

    const Ref<HeroActor> tapped = Bring("12_BraveTailor_01", 1);
    FingerProcedure::PickingHeroActorBehavior(*tapped);
    EXPECT_FALSE(tapped->TavernHeadEvent->SpeechBubbleManager.SpeechBubble());
    HeadEventManager::Instance->EnableAutoSpeak();
    FingerProcedure::PickingHeroActorBehavior(*tapped);
    EXPECT_TRUE(tapped->TavernHeadEvent->SpeechBubbleManager.SpeechBubble());

    // One speaks at a time, but a tap is answered at once.
    const Ref<HeroActor> other = Bring("38_Huntsman_01", 3);
    const auto speaks = [](const Ref<HeroActor>& each) {
        return static_cast<bool>(each->TavernHeadEvent->SpeechBubbleManager.SpeechBubble());
    };
    other->TavernHeadEvent->SpeechBubbleManager.CreateSpeechBubble(
        *Specs().SpeechSpecManager->GetSpeechSpec(SpeechType::Stand, "Boastful"), 0);
    EXPECT_TRUE(speaks(tapped) && !speaks(other));
    AdvanceUntil([] { return !Game().HeroVoiceSoundControl->IsPlayingSoundExists(); });
    FingerProcedure::PickingHeroActorBehavior(*other);
    EXPECT_TRUE(!speaks(tapped) && speaks(other));
    HeadEventManager::Instance->DisableAutoSpeak();
    HeroProcedure::RemoveHeroActorOnly(*other->HeroData);
    HeroProcedure::RemoveHeroActorOnly(*tapped->HeroData);

    EXPECT_FALSE(Say(*Bring("BombGoblin_01", 3, ActorFoeType::Enemy), SpeechType::Stand));
    for (int speakers = 0; speakers <= 6; ++speakers)
        EXPECT_EQ(static_cast<bool>(Say(*Bring("11_RedHood_01", 0), SpeechType::Stand)), speakers < 6);
}

TEST_F(InThePub, FightersShowTheirHealthAndWhatHitsThem) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", -4), healer = Bring("12_BraveTailor_01", -1.5f);
    const Ref<HeroActor> goblin = Bring("BombGoblin_01", 3, ActorFoeType::Enemy);
    for (const Ref<HeroActor>& fighter : {hero, healer, goblin})
        fighter->CombatHeadEvent->MoveInToDungeon();
    hero->HeroData->Parameters.CurHP = hero->HeroData->Parameters.MaxHP() / 4;

    DamageTextManager& texts = *DamageTextManager::Manager;
    texts.CreateText(*hero->HeroData, DamageText::Type::TextBlock);
    texts.CreateDamageText(*hero->HeroData, 40, TextType::Critical);
    EXPECT_EQ(Digits(*hero), "ui_nunber_r4 ui_nunber_r0 ");
    texts.CreateDamageText(*healer->HeroData, 8, TextType::LifeDrained);
    EXPECT_EQ(Digits(*healer), "ui_nunber_g8 ");
    texts.CreateText(*goblin->HeroData, DamageText::Type::TextCritical);
    EXPECT_EQ(Digits(*goblin), "textcritical_y ");
    texts.CreateDamageText(*goblin->HeroData, 1259, TextType::Critical);
    Advance(0.2);
    const auto& hits = goblin->HeroData->DamageTexts;
    EXPECT_GE(std::abs(hits[0]->Owner().LocalPosition().y - hits[1]->Owner().LocalPosition().y), 43);
    Screenshot("hits");
    const Ref<HPGauge> bar = hero->CombatHeadEvent->HPGaugeManager.HPGauge();
    const Ref<HPGauge> foesBar = goblin->CombatHeadEvent->HPGaugeManager.HPGauge();
    EXPECT_NEAR(bar->Gauge->Value, 0.25, 0.01);
    EXPECT_FALSE(bar->DecoIcon->Name.empty());
    EXPECT_FALSE(foesBar->DecoIcon->Owner().IsActive());

    // A text leaves its owner's list however it ends.
    goblin->HeroData->DamageTexts.back()->Owner().DestroyNow();
    EXPECT_EQ(goblin->HeroData->DamageTexts.size(), 1u);
    texts.HideNewGeneratedDamageText(ScreenType::Inn);
    texts.CreatePointText(*goblin->HeroData, 25);
    EXPECT_EQ(Digits(*goblin), "");
    goblin->HeroData->DamageTexts.back()->SetEnabled(true);
    EXPECT_EQ(Digits(*goblin),
              "ui_img_Number_point_plus ui_img_Number_point_2 ui_img_Number_point_5 ui_img_Number_point_p ");
    texts.CreateText(*goblin->HeroData, DamageText::Type::TextMiss);
    Advance(0.6);
    EXPECT_TRUE(goblin->HeroData->DamageTexts.empty());

    // Every bar follows the view, not only the newest.
    GoTo(ScreenType::Exploration);
    Advance(0.7);
    EXPECT_EQ(bar->Gauge->Alpha + foesBar->Gauge->Alpha, 0);
    texts.CreateDamageText(*hero->HeroData, 1, TextType::Normal);
    EXPECT_TRUE(hero->HeroData->DamageTexts.empty());
    GoTo(ScreenType::Inn);
    Advance(0.7);
    EXPECT_EQ(bar->Gauge->Alpha + foesBar->Gauge->Alpha, 2);
    hero->CombatHeadEvent->MoveOutFromDungeon();
    Frame();
    EXPECT_FALSE(bar);
}

TEST_F(InThePub, OnlyTheFigureThatWarmsUpBlinks) {
    const Ref<HeroActor> dragon = Bring("Dragon_01", -2), other = Bring("Dragon_01", 2);
    const auto glows = [](Ref<HeroActor> actor) {
        return actor->Owner().GetInChildren<Figure>()->Tint != Colour();
    };
    for (const SkillSpec* const skill : dragon->HeroData->HeroSkill.ActiveSkills())
        if (skill->UsePickingCancel)
            dragon->SetCurrentSkillSpec(skill);
    dragon->ChangeState(HeroActorStateType::AttackWithWarmUp);
    AdvanceUntil([&] { return glows(dragon); }, 3);
    Screenshot("blink");
    EXPECT_FALSE(glows(other));
    dragon->ChangeState(HeroActorStateType::Stand);
    Frame();
    EXPECT_FALSE(glows(dragon));
}

TEST_F(InThePub, ATappedHeroDropsGoldThatIsPaidOnceAlsoWhenTheAnswerIsLate) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", -3);
    const std::int64_t goldBefore = Stored().Info.gold;
    Draws.Numbers = {10, 4}; // no litter, but gold
    hero->UserClickEvent();
    hero->moveControl->SetPosition(At(2));
    const Ref<PropActor> coins = pub->LvRendering->Owner().GetInChildren<PropActor>();
    ASSERT_TRUE(coins);
    EXPECT_EQ(coins->PropActorSpec->UniqueName, "TouchGold_01");
    Draws.Numbers = {0};
    for (int tap = 0; tap < 10; ++tap)
        hero->UserClickEvent();
    EXPECT_FALSE(hero->PropDropped);
    hero->UserClickEvent();
    EXPECT_TRUE(hero->PropDropped);
    EXPECT_FALSE(hero->DumpTrash());
    hero->moveControl->SetPosition(At(4));
    EXPECT_TRUE(hero->DumpGemProp());
    hero->moveControl->SetPosition(At(0));
    hero->CreateDrinkProp();
    Advance(0.6);
    Screenshot("drops");

    coins->Owner().Find("PickingBox")->SetName("Coins");
    Tap("Coins");
    coins->UserClickEvent();
    coins->Owner().DestroyNow();
    Settle();
    Advance(0.3);
    Screenshot("reward");
    EXPECT_GT(Stored().Info.gold, goldBefore);
    EXPECT_EQ(Stored().Info.TouchEventGoldAcquiredCount, 1);
    EXPECT_TRUE(Has("TrashPickingEventRewardIcon(Clone)"));

    // What is left lying goes by the real clock too.
    hero->DumpDrinkProp();
    Time().SetScale(0);
    Advance(10);
    EXPECT_FALSE(pub->LvRendering->Owner().GetInChildren<PropActor>());
    Time().SetScale(1);
}

TEST_F(InThePub, TheHammerStopsOnlyARunningMonsterAndSparesOneThatIsGone) {
    const Ref<HeroActor> hit = Bring("BombGoblin_01", -3, ActorFoeType::Enemy);
    const Ref<HeroActor> gone = Bring("BombGoblin_01", 3, ActorFoeType::Enemy);
    for (const Ref<HeroActor>& monster : {hit, gone}) {
        monster->SetInnSpawnClickHandler();
        monster->UserClickEvent();
        EXPECT_FALSE(monster->Owner().GetInChildren<PropActor>());
        monster->moveControl->SetRunDirectTargetPosition(At(0));
        monster->UserClickEvent();
    }
    const Ref<PropActor> hammer = hit->Owner().GetInChildren<PropActor>();
    ASSERT_TRUE(hammer);
    HeroProcedure::RemoveHeroActorOnly(*gone->HeroData);
    Advance(0.2);
    Screenshot("hammer");
    EXPECT_TRUE(hit->AmIAlive);
    Advance(0.4);
    EXPECT_FALSE(hammer || hit->AmIAlive);
    EXPECT_EQ(hit->actorState->type, HeroActorStateType::Down);
}

TEST_F(InThePub, PropsAppearLoopRunAndEnd) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", -3);
    hero->HeroData->GenRelicAt(At(2), {0, 0, 0}, "Gravestone_01");
    const Ref<PropActor> relic = hero->HeroData->Relic;
    EXPECT_EQ(relic->ActorState(), PropAnimationType::START_01);
    Advance(0.4);
    EXPECT_EQ(relic->ActorState(), PropAnimationType::LOOP_01);
    relic->moveControl->SetRunDirectTargetPosition(At(0));
    Advance(0.25);
    EXPECT_NEAR(relic->Position().x, At(1).x, 0.1);
    Advance(0.35);
    EXPECT_EQ(relic->Position(), At(0));
    EXPECT_EQ(relic->ActorState(), PropAnimationType::LOOP_01);

    const Ref<PropActor> chest = PropProcedure::GenUnattachedPropAt(
        Specs().PropActorSpec->FindByName("Treasurebox_02"), At(3), {0, 0, 0}, pub);
    const SoundSource& creak = *chest->soundControl->SoundsMap.at("chest").sound;
    EXPECT_TRUE(creak.Clip && creak.IsPlaying());
    int opened = 0;
    chest->actionControl->EndBegin();
    chest->actionControl->AddAnimationEvent01Handler([&] { ++opened; });
    CakePropControl cake;
    cake.CreateCake(*hero);
    NoRewardIconHandler::ShowIcon(At(1.5f), pub);
    UiSysMsgLevelUp::CreateAndPushMessage(7);
    AdvanceUntil([&] { return chest->actionControl->IsAnimationCompleted(); }, 1);
    EXPECT_EQ(opened, 1);
    Screenshot("props");
    cake.RemoveCake();
    Frame();
    EXPECT_FALSE(hero->Owner().GetInChildren<PropActor>());

    EffectProcedure::CreateDisappearEffect(At(0));
    EXPECT_EQ(Game().EffectBase->Find("RevealTeleport", Match::Part)->Position(), At(0) + Vec3(0, 1.5f, 0));
    for (int night = 0; night < 2; ++night)
        EffectProcedure::CreateSleepEffect(*hero, hero->HeroActorSpec->SleepBaseEffect);
    EXPECT_EQ(Game().EffectBase->FindAll("Sleep", Match::Part).size(), 1u);

    // A finger leaves sparks, which end also while the game stands still.
    Time().SetScale(0);
    Tap(Vec2(200, -300));
    const Vec3 sparks = Find("fx_touch_main(Clone)").LocalPosition();
    EXPECT_NEAR(glm::distance(sparks, Vec3(200, -300, 0)), 0, 1);
    Advance(0.15);
    Screenshot("touch");
    Advance(1.5);
    EXPECT_FALSE(Has("fx_touch_main(Clone)"));
    Time().SetScale(1);
}

class DropLimits : public EngineFixture {};

TEST_F(DropLimits, BeginAgainAtTheirHour) {
    const UTCDateTime midnight = TimeManager::GetMidnightOfToday();
    const auto goTo = [&](double hour) {
        Clock().Advance((midnight.AddHours(hour) - TimeManager::Now()).TotalSeconds());
    };
    HeroActorDumpPropChanceControl drops;
    drops.Init(100, 10, midnight.AddHours(-1), midnight.AddHours(-1));
    goTo(-0.5);
    EXPECT_FALSE(drops.CanDropGold() || drops.CanDropGem());
    goTo(8.5);
    EXPECT_FALSE(drops.CanDropGold());
    int gems = 0;
    for (; drops.CanDropGem() && gems < 20; ++gems)
        drops.AddGemDropCount();
    EXPECT_EQ(gems, 10);
    goTo(9.5);
    EXPECT_TRUE(drops.CanDropGold());
}

} // namespace
} // namespace inn
