// The words of the inn's life and work.
#include "tactics/keywords/Keywords.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/world/ActorSpecs.h"
#include "facilities/store/StoreDataManager.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/training/TrainingDataManager.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/CombatProcedures.h"
#include "tactics/procedures/DoorProcedures.h"
#include "tactics/procedures/MoveProcedures.h"
#include "tactics/procedures/inn/ActivityProcedures.h"
#include "tactics/procedures/inn/CutSceneProcedures.h"
#include "tactics/procedures/inn/LaborProcedures.h"
#include "tactics/procedures/inn/SeatProcedures.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/SpeechGenerator.h"
#include "world/scene/LevelActor.h"

namespace inn {

namespace {

using namespace keyword;

// --- Conditions

bool CanBuyItem(HeroActor& actor) {
    StoreDataManager& stores = *Player().StoreDataManager;
    const LevelData* const level = actor.ContainingLevel.get();
    // The level must be known and have a store before its products are asked for, so the order of
    // these tests matters.
    return level && stores.HasStore(level->InstanceID) &&
           !stores.GetOnConsignmentSaleProducts(level->InstanceID).empty();
}

bool HasEmptyBed(HeroActor& actor) {
    // Whether the hero can sleep is settled first; after that a free slot on either side of a bed
    // is enough.
    return ActorStateProcedure::IsSleepable(actor) &&
           (HasFreeSlot(actor, LevelFeatureType::SleepL) || HasFreeSlot(actor, LevelFeatureType::SleepR));
}

bool HasEmptyChair(HeroActor& actor) {
    if (!actor.ContainingLevel)
        LoggerYelt::Error("Null Level Error On Finding Empty Chair : {0}",
                          actor.HeroActorSpec->ActorUniqueName);
    return HasFreeSlot(actor, LevelFeatureType::Sit);
}

bool IsSat(HeroActor& actor) { return actor.actorState->IsSat(); }
bool IsSlept(HeroActor& actor) { return actor.Status.IsSleeping(); }
// Holds for a call of whatever kind, while IsCalledToTrain picks out a single one.
bool IsCalled(HeroActor& actor) { return actor.HeroData->InterruptFlag != InterruptType::None; }
bool IsCalledToTrain(HeroActor& actor) {
    return actor.HeroData->InterruptFlag == InterruptType::CallForTraining;
}

// ReserveNPCLine is more than a question: evaluating it calls ReserveLine on the actor. A group
// stops at its first failure, so a condition written before it can keep that call from being made.
// IsExhausted answers false for everyone.
constexpr ConditionKeyword conditions[] = {
    {"CanBuyItem", Asks<CanBuyItem>},
    {"HasEmptyBed", Asks<HasEmptyBed>},
    {"HasEmptyChair", Asks<HasEmptyChair>},
    {"HasEmptyTargetChair",
     [](Words words) {
         return WhenActor([index = words.NextInt()](HeroActor& actor) { return IsSeatFree(actor, index); });
     }},
    {"HasInterruptFlag", Asks<IsCalled>},
    {"InterruptedByTraining", Asks<IsCalledToTrain>},
    {"IsExhausted", Constant<false>},
    {"IsSat", Asks<IsSat>},
    {"IsSlept", Asks<IsSlept>},
    {"ReserveNPCLine", Asks<&HeroActor::ReserveLine>},
};

// --- Actions

ActionPtr ParseSitDownEx(Labels, Words words) {
    // There is no start step here, so the action begins at once and the search for the chair is
    // left to the first procedure.
    return Doing([index = words.NextInt()](Context) {
        return TacticsActionProcessor::Of(ActionProcInnSearchingForChairEx(index), ActionProcInnMoveToChair(),
                                          ActionProcInnSittingOnChair());
    });
}

ActionPtr ParseSitDownInTargetChair(Labels, Words words) {
    // The seat is taken in the start step. Where TakeSeat answers false the action fails there,
    // and the walk and the sitting are not built.
    return Doing(
        [index = words.NextInt()](Context context) { return RunIf(TakeSeat(*context.OwnerActor, index)); },
        Chain<ActionProcInnMoveToChair, ActionProcInnSittingOnChair>);
}

ActionPtr ParseMoveToTargetChair(Labels, Words words) {
    // IsSeatFree comes before the lookup, so EventInits is indexed only for a seat it has
    // accepted. The null for any other seat makes the start step of WalkingUpTo fail.
    return WalkingUpTo([index = words.NextInt()](HeroActor& actor) {
        return IsSeatFree(actor, index) ? FeatureOf(actor, LevelFeatureType::Sit)->EventInits[index]
                                        : nullptr;
    });
}

// The kind is a template argument because a table row holds a plain function pointer, which cannot
// carry a captured value. Each labor word is thus its own instance.
template <LaborKind Kind> ActionPtr Labor(Labels, Words) {
    return Doing([](Context) { return TacticsActionProcessor::Of(ActionProcDoLabor(Kind)); });
}

std::shared_ptr<TacticsActionProcessor> GoToTrainingPosition(Context context) {
    const auto room = Player().LevelManager->FindLevel(LevelType::TrainingRoom);
    const int line = Player().TrainingDataManager->GetTrainingLineIndex(*context.OwnerActor->HeroData);
    // Two legs: first from the door, then to the hero's line in the training room, both at a run.
    // Without such a room the second leg is given a null target.
    return TacticsActionProcessor::Of(
        ActionProcMoveToDoorInitFromDoorMainDirect(MoveType::RUN, 0),
        ActionProcGoToTarget(room ? room->LvRendering->Line.at(line) : nullptr, MoveType::RUN, true, 0));
}

// One parser serves both fusion words, and the table row fixes IsPair. The side is read in a
// statement of its own, so it comes before the gait, as in the script.
template <bool IsPair> ActionPtr ParseFusion(Labels, Words words) {
    const auto side = words.NextEnum<FusionType>();
    return Doing([side, gait = words.NextEnum<MoveType>()](Context context) {
        // The gait goes into the context as well as to the procedure, and is set before the
        // procedure is built.
        context.moveType = gait;
        if (IsPair)
            return TacticsActionProcessor::Of(ActionProcGenuineFusion(side, gait));
        // Reached for "Fusion" alone, since a pair has returned above. A side without a case
        // yields an empty processor.
        switch (side) {
        case FusionType::Left: return TacticsActionProcessor::Of(ActionProcFusionLeft(gait));
        case FusionType::Right: return TacticsActionProcessor::Of(ActionProcFusionRight(gait));
        case FusionType::Main: return TacticsActionProcessor::Of(ActionProcFusionMain(gait));
        default: return std::shared_ptr<TacticsActionProcessor>();
        }
    });
}

TacticsReturn StartPlaying(Context context) {
    const LevelData* const level = context.OwnerActor->ContainingLevel.get();
    // The level is tested first because IsExistEmptySit takes it by reference. No level or no
    // empty seat means Failed, and the game is not begun.
    return RunIf(level && Game().GameRoomManager->IsExistEmptySit(*level));
}

ActionPtr ParseGoldIndicator(Labels, Words words) {
    // Neither number is used, but both must be read: left in the lexer, they would be taken for
    // the words that follow this action.
    words.NextInt(); // the least and the most
    words.NextInt();
    return Doing(Chain<ActionProcGoldIndicator>);
}

// The words up to a closing quote, without the quotes. Each but one that opens a quote has a blank before it.
std::string ReadMessage(Words words) {
    // The tokens "Good, day and you" with the quotes at both ends give Good, then a blank and day,
    // then a blank and you, so the message reads Good day you. If no closing quote comes, the
    // message runs to the last token.
    std::string message;
    while (words.HasToken()) {
        std::string_view word = words.NextToken();
        const bool closes = word.ends_with('"');
        // The bool counts as 0 or 1 characters. The closing quote goes before the opening one is
        // looked at, so a message of one word loses both.
        word.remove_suffix(closes);
        word.starts_with('"') ? word.remove_prefix(1) : message.push_back(' ');
        message += word;
        if (closes)
            break;
    }
    return message;
}

ActionPtr ParseShowTemporalMessage(Labels, Words words) {
    // The seconds must be read before the message, which takes every word up to its closing quote.
    const float seconds = words.NextFloat();
    return Doing([seconds, message = ReadMessage(words)](Context) {
        return TacticsActionProcessor::Of(ActionProcShowTemporalMessage(message, seconds));
    });
}

ActionPtr ParseSpeech(Labels, Words words) {
    // The whole speech is handled in the start step: the timer that the starting event returns is
    // handed straight to the terminating one, and no procedure is run.
    return AtOnce([type = words.NextEnum<SpeechType>()](Context context) {
        SpeechGenerator& speech = *Game().SpeechGenerator;
        const int timer = speech.CheckSpeechOnStartingEvent(*context.OwnerActor, type);
        speech.CheckSpeechOnTerminatingEvent(context.OwnerActor, type, timer);
        return TacticsReturn::SuccNext;
    });
}

// Answers SuccNext, as Speech does, whereas Reset and ChangeTactics answer Success.
TacticsReturn FreeLine(Context context) {
    context.OwnerActor->FreeLine();
    return TacticsReturn::SuccNext;
}

// A row with several procedures passes them to one processor in the order written, so that order
// is part of the word's meaning. Rows must be functions or lambdas without captures, since Parse
// is a plain function pointer. Words that need arguments have a parser of their own.
constexpr ActionKeyword actions[] = {
    // Seats and beds
    {"SitDown", Plain<ActionProcInnSearchingForChair, ActionProcInnMoveToChair, ActionProcInnSittingOnChair>},
    {"SitDownEx", ParseSitDownEx},
    {"SitDownInTargetChair", ParseSitDownInTargetChair},
    {"MoveToTargetChair", ParseMoveToTargetChair},
    {"SitIdle", Plain<ActionProcSitIdle>},
    {"StandUpFromChair", Plain<ActionProcInnStandUpFromChair>},
    {"SleepOnDedicatedBed", Plain<ActionProcInnMoveToBed, ActionProcInnLyingOnBed>},
    {"StandUpFromBed", Plain<ActionProcInnStandUpFromBed>},
    // Work and training
    {"DoRestaurantLabor", Labor<LaborKind::Restaurant>},
    {"DoAlchemyRoomLabor", Labor<LaborKind::AlchemyRoom>},
    {"DoBlacksmithLabor", Labor<LaborKind::Blacksmith>},
    {"DoEnhancingLevelLabor", Labor<LaborKind::EnhancingLevel>},
    {"DoInnSpawnMonster", Plain<ActionProcDoInnSpawnMonster>},
    {"Training", Plain<ActionProcTraining>},
    {"GoToTrainingPosition", [](Labels, Words) { return Doing(GoToTrainingPosition); }},
    // Cut-scenes
    {"GachaHeroIncoming", Plain<ActionProcGachaHeroIncoming, ActionProcBattleCry>},
    {"EvolutionHeroIncoming", Plain<ActionProcEvolutionHeroIncoming>},
    {"Fusion", ParseFusion<false>},
    {"GenuineFusion", ParseFusion<true>},
    {"MercenaryBrokerOpenGate", Plain<ActionProcInnStandUpFromChair, ActionProcMercenaryBrokerOpenGate>},
    // Pastimes
    {"BuyItem", Plain<ActionProcBuyItem>},
    {"Drinking", Plain<ActionProcDrinking>},
    {"PlayGame",
     [](Labels, Words) {
         // StartPlaying has to answer Running before the chain is built. Standing up from the
         // chair is the chain's last procedure, so the script need not ask for it separately.
         return Doing(StartPlaying, Chain<ActionProcPlayGame, ActionProcInnStandUpFromChair>);
     }},
    {"GoldIndicator", ParseGoldIndicator},
    {"ShowTemporalMessage", ParseShowTemporalMessage},
    {"Speech", ParseSpeech},
    {"FreeLine", [](Labels, Words) { return AtOnce(FreeLine); }},
    {"DestroySelf", Plain<ActionProcDestroySelf>},
};

} // namespace

// The table is two spans over the constant arrays above, so returning it by value copies no rows
// and the rows outlive the call.
KeywordTable InnKeywords() { return {conditions, actions}; }

} // namespace inn
