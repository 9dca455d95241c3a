// One day of a calendar: its reward, and a stamp once that is received. UI2/Window/AttendCheck/Day.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

struct AttendSpec;

class AttendCheckCalanderItem : public Component {
public:
    Ref<Sprite> IconSprite, Stamp;
    Ref<PictureWidget> IconTexture;
    Ref<Label> DayLabel, RewardLabel, ItemRewardLabel;

    void UpdateFrom(const AttendSpec& spec); // unstamped; throws for a reward that has no picture
    void CheckItem(bool withAnimation);
};

} // namespace inn
