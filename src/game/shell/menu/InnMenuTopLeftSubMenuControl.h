// A row of small buttons that slides in from the left: settings, attendance, album, coupons, and the
// game's pages on the web.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "ui/animation/MultipleTweenHelper.h"

#include <string>
#include <vector>

namespace inn {

class InnMenuTopLeftSubMenuControl : public Component {
public:
    // Put away.
    static Ref<InnMenuTopLeftSubMenuControl> Create(Object& parent);

    Ref<Object> Contents;        // what slides
    Ref<Object> MenuArrowButton; // at its end, always in reach
    Ref<Sprite> MenuArrow;
    Ref<Sprite> MenuBackground;
    std::vector<Ref<Object>> GLBButtons; // in their order
    std::string EventPage = "https://inn.example/events";

    void Hide(); // at once

    void OnClickMenuButton() { Slide(!isMainMenuShown); }
    void OnClickSettingButton();
    void OnClickAttendCheckButton();
    void OnClickHeroCollectionButton();
    void OnClickCouponButton();
    void OnClickDiscord();
    void OnClickForum();

    // --- Not used by the game yet
    void OnClickEvent();

private:
    void LayOutButtons();
    void Slide(bool isShown);
    void Turn(bool isShown);

    bool isMainMenuShown = false;
    Vec3 localPositionMenuHide{-475, 0, 0};
    MultipleTweenHelper tweens;
};

} // namespace inn
