#include "data/formulas/Arena.h"

#include "data/formulas/CheckedRounding.h"
#include "foundation/Rounding.h"

#include <cmath>

namespace inn::CommonCalculator {

int GetWinningOrDefeatingResultPoint(int myScore, int enemyScore, double result) {
    const double ahead = static_cast<double>(enemyScore) - myScore;
    const double distance = std::abs(ahead);
    const double atStake = distance < 300 ? 30 : distance / 10;
    return RoundedOrFail(atStake * (result - 1 / (std::pow(10, ahead / 400) + 1)));
}

} // namespace inn::CommonCalculator
