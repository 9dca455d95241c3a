#include "tests/server/support/ServerProgram.h"

#include "server/Server.h"

#include <stdexcept>
#include <utility>

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace inn::server {

ServerProgram::ServerProgram(std::string newAccount, const std::filesystem::path& save)
    : save(save.empty() ? own.Path() : save), newAccount(std::move(newAccount)) {
    Start();
}

void ServerProgram::Start() {
    const std::string file = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "inn_server";
    int output[2];
    if (pipe(output) != 0 || (process = fork()) < 0)
        throw std::runtime_error("There is no process to be had.");
    if (process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        dup2(output[1], STDOUT_FILENO);
        setenv("TZ", "UTC", 1);
        execl(file.c_str(), file.c_str(), "--port", port.c_str(), "--clock", "client", "--new-account",
              newAccount.c_str(), "--save", save.c_str(), nullptr);
        _exit(1);
    }
    close(output[1]);
    std::string said; // "The server listens on http://127.0.0.1:7780"
    for (char letter = 0; read(output[0], &letter, 1) == 1 && letter != '\n';)
        said += letter;
    close(output[0]);
    if (said.empty())
        throw std::runtime_error(file + " does not start.");
    port = said.substr(said.rfind(':') + 1);
}

int ServerProgram::Stop(int signal) {
    int status = 0;
    if (process != 0) {
        kill(process, signal);
        waitpid(process, &status, 0);
        process = 0;
    }
    return status;
}

void ServerProgram::Restart() {
    Stop(SIGKILL);
    Start();
}

Account ServerProgram::Stored(std::int64_t userId) {
    Stop(SIGKILL);
    Account stored = Server({.Save = save}).StoredAccount(userId);
    Start();
    return stored;
}

void ServerProgram::Transact(const std::function<void(World&)>& work) {
    Stop(SIGKILL);
    Server({.Save = save}).Transact(work);
    Start();
}

} // namespace inn::server
