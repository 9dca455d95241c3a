// Rating points of the honor arena: the more surprising a result, the more of them change hands.
#pragma once

namespace inn::CommonCalculator {

// The result is 1 for a victory and 0 for a defeat.
int GetWinningOrDefeatingResultPoint(int myScore, int enemyScore, double result);

inline int HonorArenaVictoryRewardPoint(int myScore, int enemyScore) {
    return GetWinningOrDefeatingResultPoint(myScore, enemyScore, 1);
}
// 0 or below.
inline int HonorArenaDefeatedRewardPoint(int myScore, int enemyScore) {
    return GetWinningOrDefeatingResultPoint(myScore, enemyScore, 0);
}

} // namespace inn::CommonCalculator
