#include "shell/menu/InnMenuTopLeftSubMenuControl.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/screens/collection/UiWinHeroCollection.h"
#include "shell/settings/UiWinSettingPopup.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "social/notice/WinCouponCodeEnter.h"
#include "ui/dialogs/WebPage.h"

namespace inn {

BINDABLE(InnMenuTopLeftSubMenuControl, Component, Contents, MenuArrowButton, MenuArrow, MenuBackground,
         GLBButtons, OnClickMenuButton, OnClickSettingButton, OnClickAttendCheckButton,
         OnClickHeroCollectionButton, OnClickCouponButton, OnClickDiscord, OnClickForum, EventPage,
         OnClickEvent);

namespace {

constexpr Vec3 shownPosition{-425, 0, 0};
constexpr Vec3 firstButton{120, 0, 0};
constexpr Vec3 buttonWidth{70, 0, 0};
constexpr float backgroundBaseWidth = 50;
constexpr float animationTime = 0.3f;

} // namespace

Ref<InnMenuTopLeftSubMenuControl> InnMenuTopLeftSubMenuControl::Create(Object& parent) {
    const auto menu = Instantiate<InnMenuTopLeftSubMenuControl>("InnMenu/TopLeftSubMenu", parent);
    menu->LayOutButtons();
    menu->Hide();
    return menu;
}

void InnMenuTopLeftSubMenuControl::LayOutButtons() {
    Vec3 taken{0, 0, 0};
    for (const Ref<Object>& button : GLBButtons) {
        button->SetLocalPosition(firstButton + taken);
        taken += buttonWidth;
    }
    localPositionMenuHide -= taken;
    MenuBackground->Size.x = backgroundBaseWidth + taken.x;
    MenuArrowButton->SetLocalPosition(MenuArrowButton->LocalPosition() + taken);
}

// --- Sliding

void InnMenuTopLeftSubMenuControl::Slide(bool isShown) {
    Turn(isShown);
    tweens.AddTweener(MoveLocalTo(Contents, isShown ? shownPosition : localPositionMenuHide, animationTime));
}

void InnMenuTopLeftSubMenuControl::Hide() {
    Turn(false);
    Contents->SetLocalPosition(localPositionMenuHide);
}

void InnMenuTopLeftSubMenuControl::Turn(bool isShown) {
    tweens.KillAll();
    isMainMenuShown = isShown;
    MenuArrow->FlipX = isShown;
}

// --- Buttons. Their windows put the row away as they open.

void InnMenuTopLeftSubMenuControl::OnClickSettingButton() { UiWinSettingPopup::Create(); }
void InnMenuTopLeftSubMenuControl::OnClickAttendCheckButton() {
    Player().AccountData.AttendCheckSyncronizer->OpenCalendars();
}
void InnMenuTopLeftSubMenuControl::OnClickHeroCollectionButton() { UiWinHeroCollection::Create(); }
void InnMenuTopLeftSubMenuControl::OnClickCouponButton() { WinCouponCodeEnter::Create(); }

void InnMenuTopLeftSubMenuControl::OnClickDiscord() { OpenWebPage(ConstString.DiscordURL); }
void InnMenuTopLeftSubMenuControl::OnClickForum() { OpenWebPage(ConstString.CommunityForumURL); }
void InnMenuTopLeftSubMenuControl::OnClickEvent() { OpenWebPage(EventPage); }

} // namespace inn
