/*
 * Draws the account level as a row of digit sprites and fills another sprite by the experience
 * ratio. OnStart subscribes both update methods to the account's events and then calls them once,
 * since events only report later changes.
 */
#include "shell/topbar/UiUpdatorAccountLevelAndExp.h"

#include "app/account/AccountProcedure.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

#include <string>

namespace inn {

BINDABLE(UiUpdatorAccountLevelAndExp, Component, LevelDigitParent, ExpSprite);

void UiUpdatorAccountLevelAndExp::OnStart() {
    EventProcedure& events = Player().Events;
    events.AccountLevelUp += Bind(this, &UiUpdatorAccountLevelAndExp::UpdateLevelLabel);
    events.AccountExpChanged += Bind(this, &UiUpdatorAccountLevelAndExp::UpdateExp);
    UpdateLevelLabel(Player().AccountData.AccountLevel);
    UpdateExp();
}

void UiUpdatorAccountLevelAndExp::UpdateLevelLabel(int level) {
    constexpr float overlap = 3;
    const std::string digits = std::to_string(level);
    // Digit sprites are kept and reused; one is added when the number gets longer, as from 9 to
    // 10. They lie one depth above ExpSprite so that it does not cover them.
    while (levelDigitSprites.size() < digits.size()) {
        levelDigitSprites.push_back(Instantiate<Sprite>("UI2/LevelDigitNormal", LevelDigitParent));
        levelDigitSprites.back()->Depth = ExpSprite->Depth + 1;
    }
    float end = 0;
    for (std::size_t i = 0; i < digits.size(); ++i) {
        Sprite& digit = *levelDigitSprites[i];
        digit.Name = std::string("ui_img_number_level_") + digits[i];
        digit.Size = digit.NaturalSize();
        digit.Owner().SetLocalPosition({end, 0, 0});
        end += digit.Size.x - overlap;
    }
    const Vec3 place = LevelDigitParent->LocalPosition();
    // Moves the row left by half the summed digit widths. Two digits 20 wide stand at 0 and 17,
    // end is 34, and x becomes -(34 + 6) / 2 = -20.
    LevelDigitParent->SetLocalPosition({-(end + overlap * digits.size()) / 2, place.y, place.z});
}

void UiUpdatorAccountLevelAndExp::UpdateExp() { ExpSprite->Fill = AccountProcedure::GetExpRatio(); }

} // namespace inn
