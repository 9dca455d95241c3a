// What players call a stage, in their language.
#pragma once

#include <string>

namespace inn {

struct ScenarioDungeonStageSpec;
struct StageSpec;

struct StageSpecNameProcedure {
    static std::string FindUiName(const StageSpec& spec);
    // It alone tells a dungeon's stages of one name apart.
    static std::string DifficultyOf(const ScenarioDungeonStageSpec& spec);
};

} // namespace inn
