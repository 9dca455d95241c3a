// The server as a player has it: a process of its own, which goes by the clock of its client and keeps its
// accounts in a folder. It ends without warning, as in a power cut.
#pragma once

#include "server/accounts/Account.h"
#include "tests/support/TempFolder.h"

#include <cstdint>
#include <string>

#include <sys/types.h>

namespace inn::server {

class ServerProgram {
public:
    explicit ServerProgram(std::string newAccount);
    ~ServerProgram() { Kill(); }

    std::string Address() const { return "http://127.0.0.1:" + port; }
    void Restart();
    // What it has kept of the account. It starts again for that.
    Account Stored(std::int64_t userId);

private:
    void Start();
    void Kill();

    const engine::TempFolder save;
    const std::string newAccount;
    std::string port = "0"; // any free one, and then the same
    pid_t process = 0;
};

} // namespace inn::server
