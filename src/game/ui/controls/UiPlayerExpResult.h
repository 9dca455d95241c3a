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

class UiPlayerExpResult : public Component {
public:
    Ref<Label> Level;
    Ref<ProgressBar> ExpGauge;
    Ref<Sprite> LevelUpMarker;
    OptionalRef<Label> expLabel;

    bool ExpGained = false;
    bool IsLevelUp = false;

    void Init();
    void SetLevel(int lv);
    void SetExp(int lv, std::int64_t exp);
    // The account has the experience when the call returns; the routine only shows it.
    Routine GainExp(int gainedExp);
    void ShowLevelUp();

private:
    Routine Gaining(int curLv, std::int64_t curExp, std::vector<std::int64_t> maxExpList);

    Vec3 levelUpMarkerOriPos{0, 0, 0};
};

} // namespace inn
