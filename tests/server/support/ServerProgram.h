// The server as a player has it: a process of its own, which goes by the clock of its client and keeps its
// accounts in a folder. It ends without warning, as in a power cut, unless it is told to.
#pragma once

#include "server/accounts/Account.h"
#include "tests/support/TempFolder.h"

#include <csignal>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>

#include <sys/types.h>

namespace inn::server {

struct World;

class ServerProgram {
public:
    // With the accounts of a folder, or in one of its own.
    explicit ServerProgram(std::string newAccount, const std::filesystem::path& save = {});
    ~ServerProgram() { Stop(SIGKILL); }

    std::string Address() const { return "http://127.0.0.1:" + port; }
    void Restart();
    // Brings its exit status.
    int End() { return Stop(SIGTERM); }
    // Both look at what it has kept, and it starts again for that.
    Account Stored(std::int64_t userId);
    void Transact(const std::function<void(World&)>& work);

private:
    void Start();
    int Stop(int signal);

    const engine::TempFolder own;
    const std::filesystem::path save;
    const std::string newAccount;
    std::string port = "0"; // any free one, and then the same
    pid_t process = 0;      // none
};

} // namespace inn::server
