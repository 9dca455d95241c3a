/*
 * Applies DESCRIBE once to each record of wire/Quests.h and defines the lookup that picks one
 * event out of EventInfo by its kind. The lookup reads only the record's own fields, so its answer
 * is as fresh as the EventInfo it is called on.
 */
#include "wire/Quests.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::MainQuestInfo);
DESCRIBE(inn::StartMainQuestInfo);
DESCRIBE(inn::StartMainQuestResultInfo);
DESCRIBE(inn::ClearMainQuestInfo);
DESCRIBE(inn::ClearMainQuestResultInfo);
DESCRIBE(inn::MainQuestDialogStatusInfo);
DESCRIBE(inn::EventQuestInfo);
DESCRIBE(inn::StartEventQuestInfo);
DESCRIBE(inn::StartEventQuestResultInfo);
DESCRIBE(inn::ClearEventQuestInfo);
// Has no floor fields, unlike the result of a main quest.
DESCRIBE(inn::ClearEventQuestResultInfo);
DESCRIBE(inn::EventQuestDialogStatusInfo);
DESCRIBE(inn::CurrentAdventQuestInfo);
DESCRIBE(inn::AdventQuestInfo);
DESCRIBE(inn::StartAdventQuestInfo);
DESCRIBE(inn::CompleteAdventQuestInfo);
DESCRIBE(inn::CompleteAdventQuestResultInfo);
DESCRIBE(inn::QuestStateRefreshInfo);
DESCRIBE(inn::NewWeeklyMissionStateInfo);
DESCRIBE(inn::QuestClearRequestInfo);
DESCRIBE(inn::QuestRewardInfo);
DESCRIBE(inn::FinishTutorialRequestInfo);
DESCRIBE(inn::IntroTutorialResultInfo);
DESCRIBE(inn::FinishPortalTutorialRequestInfo);
DESCRIBE(inn::PortalTutorialResultInfo);
DESCRIBE(inn::FinishScenarioDungeonTutorialRequestInfo);
DESCRIBE(inn::ScenarioDungeonTutorialResultInfo);
DESCRIBE(inn::FinishPubTutorialRequestInfo);
DESCRIBE(inn::PubTutorialResultInfo);
DESCRIBE(inn::NewTutorialInfo);
DESCRIBE(inn::EventTimeInfo);
DESCRIBE(inn::EventInfo);
DESCRIBE(inn::EventItemCraftInfo);
DESCRIBE(inn::EventCraftInfo);

namespace inn {

// Does not look at the clock: an event that is over, or has yet to begin, is returned as well.
// Callers check that it is present, then ask IsEventActivated, which counts the begin but not the
// end: an event from 10:00 to 12:00 is off at 12:00 sharp.
Record<EventTimeInfo> EventInfo::TargetEventInfo(LimitedEventType type) const {
    switch (type) {
    case LimitedEventType::HeroMaxLevel: return HeroMaxLevelEventInfo;
    case LimitedEventType::AttendCheck: return AttendCheckEventInfo;
    case LimitedEventType::ExpBoost: return ExpBoostEventInfo;
    case LimitedEventType::GuerrillaGoldBoost: return GuerrillaGoldBoostEventInfo;
    case LimitedEventType::StepUpGacha: return StepUpGachaEventInfo;
    case LimitedEventType::GachaDiscount: return GachaDiscountEventInfo;
    case LimitedEventType::MaintenanceReward: return MaintenanceRewardEventInfo;
    case LimitedEventType::Reclassify: return ReclassifyEventTimeInfo;
    case LimitedEventType::HeroGachaUP: return HeroGachaProbEventInfo;
    case LimitedEventType::GuerrillaDungeon: return GuerrillaEventInfo;
    case LimitedEventType::GoldBoost: return GoldBoostEventInfo;
    // A kind without a case ends here and looks just like an event that is missing, so a new field
    // in EventInfo needs its own case above.
    default: return {};
    }
}

} // namespace inn
