/*
 * Looks up what to call a stage and its difficulty in the language tables, and keeps no state of
 * its own.
 */
#include "data/stages/StageSpecNameProcedure.h"

#include "data/SpecManagers.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/LangSpecManager.h"

namespace inn {

std::string StageSpecNameProcedure::FindUiName(const StageSpec& spec) {
    switch (spec.Type) {
    case StageType::Scenario: return Specs().StageNameScenarioLangSpec->FindByName(spec.UiStageNameId);
    case StageType::Weekly: return Specs().StageNameWeeklyLangSpec->FindByName(spec.UiStageNameId);
    case StageType::Guerrilla: return Specs().StageNameGuerrillaLangSpec->FindByName(spec.UiStageNameId);
    case StageType::Advent: return Specs().StageNameAdventLangSpec->FindByName(spec.UiStageNameId);
    // Pvp and Infinite give fixed text, the same in each language, and ignore UiStageNameId.
    case StageType::Pvp: return "PvPStage";
    case StageType::Infinite: return "MIMIC";
    // StageType::GuildRaid, for one, ends here with an empty name.
    default: return {};
    }
}

std::string StageSpecNameProcedure::DifficultyOf(const ScenarioDungeonStageSpec& spec) {
    return Specs().DifficultyLang->FindByName(ToText(spec.Difficulty));
}

} // namespace inn
