// Missions, achievements and the rewards for cleared chapters.
#pragma once

#include "data/quests/QuestSpec.h"
#include "data/tables/SpecMap.h"

#include <string_view>
#include <vector>

namespace inn {

// Answers look-ups in one quest table: by Id through a map, and by type by filtering the rows
// through AllOf. The lists by type are built anew on each call, so callers that need one often
// should keep it.
class QuestSpecManager {
public:
    explicit QuestSpecManager(std::string_view table) : specs(table) {}

    const QuestSpec* FindSpecById(int id) const { return byID.Find(id); }
    // Throws where there is no such quest.
    const QuestSpec& GetSpecById(int id) const { return byID.Need("No target quest spec. id:{0}", id); }

    std::vector<const QuestSpec*> GetAllDailyMissionSpecs() const { return AllOf(QuestTypes::DailyMission); }
    std::vector<const QuestSpec*> GetAllWeeklyMissionSpecs() const {
        return AllOf(QuestTypes::WeeklyMission);
    }
    std::vector<const QuestSpec*> GetAllAchievementSpecs() const { return AllOf(QuestTypes::Achievement); }
    std::vector<const QuestSpec*> GetAllChapterClearmissionSpecs() const {
        return AllOf(QuestTypes::ChapterClearMission);
    }

private:
    std::vector<const QuestSpec*> AllOf(QuestTypes type) const {
        return specs.AllWhere([type](const QuestSpec& quest) { return quest.Type == type; });
    }

    SpecLoader<QuestSpec> specs;
    // Built from specs, so it must stay declared after it: members are initialised in the order of
    // their declaration. A repeated Id is set to fail, since an Id must lead to one quest.
    SpecMap<QuestSpec, &QuestSpec::Id> byID{specs, Repeated::Fails};
};

} // namespace inn
