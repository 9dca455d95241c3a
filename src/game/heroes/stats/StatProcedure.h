// The kinds of stats: what they are called, and which of them an item or a work stands for.
#pragma once

#include "engine/records/Text.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <string>

namespace inn {

class HeroData;

struct StatProcedure {
    // Stats are computed on each query, so a change of the hero leaves nothing to do.
    static void Refresh(const HeroData&) {}

    static ParamType ConvertToParamType(ItemMainValueType type); // Invalid for what raises no stat
    static HeroMasteryType ToMasteryType(ParamType type);        // None for what is no work
    static const Text& ConvertParamTypeToUiNameString(ParamType paramType);
};

// --- Not used by the game yet

// The points that workers bring together, beside those that their work asks for.
struct MasteryPointProcedure {
    // "3/5": green above what is required; below it, red while another hero could join and else orange.
    static std::string GetRequiredPointLabel(int cur, int required, int memberCount, int maxMemberCount,
                                             bool reducedByGuild = false);
    // Too few points make a work slower, never impossible.
    static bool IsReadyToWork(int /*cur*/, int /*required*/, int /*memberCount*/, int /*maxMemberCount*/) {
        return true;
    }
};

} // namespace inn
