// The menu below the world map, which leads to the other kinds of battle. It slides as the inn's menu does,
// and lives as long as the main screen.
#pragma once

#include "dungeons/guerrilla/GuerrillaWidgets.h"
#include "ui/animation/MultipleTweenHelper.h"
#include "ui/menu/MainMenu.h"

namespace inn {

class PvPMenuCategory;
class QuestNotiIconControl;

class SummerEventDungeonButton : public IEventDungeonButton {
public:
    static Ref<SummerEventDungeonButton> Create(Object& parent);
};

// The place of the running event's button.
class EventDungeonButtonsControl : public Component {
public:
    void InitButton(); // anew, by the account's events
    void ShowButton();
    void Hidebutton();
    void TryDestroyOldButton();

private:
    Ref<IEventDungeonButton> eventDungeonButton;
};

class DungeonBottomMenu : public BottomMenu {
public:
    Ref<Object> Contents, GuildRaidButton;
    Ref<Widget> MainWidget;
    Ref<PvPMenuCategory> PvPGroup;
    Ref<QuestNotiIconControl> WeeklyMainQuestNotiIcon, PvpMainQuestNotiIcon;
    Ref<EventDungeonButtonsControl> EventDungeonButtonControl;

    void OnLoadComplete(); // unseen until then

    void ShowBottomMenu() override; // only with the world map: during a run it hides
    void HideBottomMenu() override;
    void ChangeAlpha(float value);

    void ShowWeeklyMainQuestNoti();
    void HideWeeklyMainQuestNoti();
    void ShowPvpMainQuestNoti();
    void HidePvpMainQuestNoti();
    void SetPvPRewardUpEventIcon();

    void OnWeeklyIconClicked();
    void OnInfiniteIconClicked();
    void OnGuildRaidIconClicked();
    void OnPvpIconClicked();
    void OnHonorPvpIconClicked();

private:
    void Slide(bool isShown);

    MultipleTweenHelper tweenHelper;
};

} // namespace inn
