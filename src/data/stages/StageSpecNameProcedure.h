// What players call a stage, in their language.
#pragma once

#include <string>

namespace inn {

struct ScenarioDungeonStageSpec;
struct StageSpec;

struct StageSpecNameProcedure {
    static std::string FindUiName(const StageSpec& spec);
    // With the difficulty in brackets, which alone tells a dungeon's stages of one name apart.
    static std::string NameWithDifficulty(const ScenarioDungeonStageSpec& spec);
};

} // namespace inn
