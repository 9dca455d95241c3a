// The honor arena's seasons, counted from 1, admit the first five grades in turn.
#pragma once

#include "wire/types/Heroes.h"

namespace inn::HonorSeason {

constexpr int GradeCount = 5;

// Season 0 has a grade that no hero has.
constexpr HeroGrade GradeOf(int seasonIndex) {
    return static_cast<HeroGrade>((seasonIndex - 1) % GradeCount);
}
// Which round through the grades it belongs to, from 1.
constexpr int CycleOf(int seasonIndex) { return (seasonIndex - 1) / GradeCount + 1; }

} // namespace inn::HonorSeason
