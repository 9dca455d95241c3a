// The mark on the main menu's lobby. Those of the rooms need nothing of it: they are looked after once a
// second.
#pragma once

namespace inn {

struct MenuItemNewIconControlProcedure {
    // Once, at the end of the start.
    static void Init() { UpdateLobby(); }
    static void UpdateLobby(); // fetches the mails
};

} // namespace inn
