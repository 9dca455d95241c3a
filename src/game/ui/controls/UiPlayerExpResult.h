// The account's level and experience in a window of results: UI2/Parts/PlayerExpResult.
//
//     AccountExp->Init();
//     Start(AccountExp->GainExp(result.RewardAccountExp));
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <cstdint>
#include <vector>

namespace inn {

// A gauge that fills level by level, with a mark that rises at each new one. A hero's row is one, too.
class UiExpResult : public Component {
public:
    Ref<ProgressBar> ExpGauge;
    Ref<Sprite> LevelUpMarker;
    OptionalRef<Label> expLabel;

    void ShowLevelUp();

protected:
    void ResetMarker();
    void ShowExp(std::int64_t exp, std::int64_t max); // a max of 0: there is no next level
    void ShowGain(int gainedExp);
    // `curExp` has the gain in it; the list says what each level on the way needs.
    Routine Gaining(int curLv, std::int64_t curExp, std::vector<std::int64_t> maxExpList);
    virtual void OnLevelReached(int lv) = 0;

private:
    Vec3 levelUpMarkerOriPos{0, 0, 0};
};

class UiPlayerExpResult : public UiExpResult {
public:
    Ref<Label> Level;

    bool ExpGained = false;
    bool IsLevelUp = false;

    void Init();
    void SetLevel(int lv);
    void SetExp(int lv, std::int64_t exp);
    // The account has the experience when the call returns; the routine only shows it.
    Routine GainExp(int gainedExp);

private:
    void OnLevelReached(int lv) override { SetLevel(lv); }
};

} // namespace inn
