// The game room's window: the slot machine, the machines for heroes, and the clearing house. A page is built
// anew each time that its tab is tapped.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "facilities/guests/GuestPlaceItem.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class LayerTab;
class LayerTabController;
class UiGameRoomClearingHouse;

class UiGameRoomGame : public Component {
public:
    void OnClickedSlotMachine();
};

class UiGameRoomGuest : public Component {
public:
    Ref<AdvenceListContent> GameMachineList;

    void Init();
    static void InitWhereOpen();
};

class UiWinGameRoom : public UiWindow {
public:
    enum TabList { Game, Guest, ClearingHouse, TabCount };

    static Ref<UiWinGameRoom> Create();

    Ref<LayerTabController> TabController;
    Ref<Label> MainTitleLabel, PossessMedal;
    Ref<UiGameRoomGuest> UiGameRoomGuestTabController;
    Ref<UiGameRoomClearingHouse> UiGameRoomClearingHouseTabController;

    void OnMoreInfoButtonClicked();

    void OnUpdate() override;

private:
    void OnTabSelected(LayerTab& tab);

    TabBadges badges;
};

class UiGameMachineItem : public GuestPlaceItem {
public:
    Ref<Label> UseCntLabel;

    void Init() override;
    void OnStartButtonClicked() override;

private:
    Words RowWords() const override;
    const GuestPlace& Place() const override;
    int RunningSeconds() const override;
    std::function<void(int)> Completion() override;
    std::function<void()> Cancellation() override;
};

} // namespace inn
