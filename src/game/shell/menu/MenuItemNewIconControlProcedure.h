// Where features tell the main menu that a timed work has begun or ended. The rooms' marks need nothing of
// it: they are looked after once a second.
#pragma once

#include <cstdint>

namespace inn {

struct MenuItemNewIconControlProcedure {
    // Once, at the end of the start.
    static void Init() { UpdateLobby(); }
    static void UpdateLobby(); // fetches the mails

    static void UpdateGameRoomGuest() {}
    static void UpdateInnOwnerRoom() {}
    static void UpdateShop() {}
    static void UpdateBedRoom() {}
    static void UpdateTrainingRoom() {}
    static void UpdateRestaurantRoom() {}
    static void UpdateBlacksmithRoom() {}
    static void RemoveWork(std::int64_t /*instanceID*/) {}
    static void UpdateIconStatus() {}
};

} // namespace inn
