// inn_server: the local server as a program, until it is told to end.
#include "engine/platform/DeviceClock.h"
#include "engine/platform/ManualClock.h"
#include "engine/platform/SystemClock.h"
#include "engine/program/FastRun.h"
#include "foundation/text/ReadNumber.h"
#include "server/Server.h"

#include <csignal>
#include <iostream>
#include <stdexcept>

namespace {

constexpr std::string_view help = R"(Usage: inn_server [option...]

  --port N            the port to listen on (7780)
  --host ADDRESS      the address to listen on (127.0.0.1: this machine only)
  --save DIR          folder for accounts and guilds; without it they are gone at the end
  --new-account NAME  what a new player finds: new (with the tutorials), or veteran
  --clock client      go by the clock of a client that plays faster than time passes

For tests, each for the next request to PATH:
  --refuse PATH=FAILURE   refuse it with that failure, such as TimeOut
  --delay PATH=SECONDS    answer so much later
  --cut PATH              lose the answer
)";

struct Options {
    inn::server::ServerSettings Settings{.Port = 7780, .NewAccount = "new", .HasTrueLuck = true};
    bool FollowsClient = false;
    // Kept in the order given, since they can only be placed once the server exists.
    std::vector<std::pair<std::string, std::string>> Faults; // option and value
};

// Turns a failed reading into an exception that quotes the text, which main prints before it ends
// with status 1.
template <class T> T Number(const std::string& text) {
    T number{};
    if (inn::ReadNumber(text, number) != std::errc())
        throw std::invalid_argument("\"" + text + "\" is no number.");
    return number;
}

Options ReadOptions(int count, char** words) {
    Options options;
    // Takes the words in pairs, after the program's own name. A name left without a value is
    // refused before anything is read past the end. Where a setting is given twice, the last one
    // wins, while faults add up.
    for (int at = 1; at < count; at += 2) {
        const std::string name = words[at];
        if (at + 1 == count)
            throw std::invalid_argument(name + " needs a value.");
        const std::string value = words[at + 1];
        if (name == "--port")
            options.Settings.Port = Number<int>(value);
        else if (name == "--host")
            options.Settings.Host = value;
        else if (name == "--save")
            options.Settings.Save = value;
        else if (name == "--new-account")
            options.Settings.NewAccount = value;
        else if (name == "--clock" && value == "client")
            options.FollowsClient = true;
        else if (name == "--refuse" || name == "--delay" || name == "--cut")
            options.Faults.emplace_back(name, value);
        else
            throw std::invalid_argument("There is no option " + name + ".");
    }
    return options;
}

void Order(inn::server::Server& server, const std::string& option, const std::string& value) {
    // Comes before the split, as its whole value is the path.
    if (option == "--cut")
        return server.Cut(value);
    // The first equals sign divides the value: "/a=2.5" for a delay means the path "/a" and 2.5
    // seconds.
    const std::size_t split = value.find('=');
    const std::string path = value.substr(0, split);
    const std::string what = split == std::string::npos ? "" : value.substr(split + 1);
    if (option == "--delay")
        return server.Delay(path, Number<double>(what));
    const auto failure = engine::FromText<inn::ServerFailureType>(what);
    if (!failure)
        throw std::invalid_argument("There is no failure \"" + what + "\".");
    server.Refuse(path, *failure);
}

} // namespace

int main(int count, char** words) {
    // Understood only as the sole argument, because ReadOptions expects a value after every name.
    if (count == 2 && std::string_view(words[1]) == "--help") {
        std::cout << help;
        return 0;
    }
    engine::KeepTimeZone();
    // Blocked here and in every thread to come, so that this one can wait for them.
    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    pthread_sigmask(SIG_BLOCK, &ends, nullptr);
    try {
        Options options = ReadOptions(count, words);
        // Declared before the server, so that it is destroyed after it: the settings hold only a
        // bare pointer to this clock. The pointer is null unless the option asks for the client's
        // clock.
        const auto clientClock = options.FollowsClient ? engine::MakeClockFromNow() : nullptr;
        options.Settings.Clock = clientClock.get();
        engine::SetDeviceClock(clientClock.get());
        inn::server::Server server(options.Settings);
        // Placed before the address is printed, so whoever waits for that line finds the faults
        // ready. A bad one throws here, and the program ends without announcing itself.
        for (const auto& [option, value] : options.Faults)
            Order(server, option, value);
        // The flush matters where the output goes to a pipe or a file, which would otherwise hold
        // the line back.
        std::cout << "The server listens on " << server.Address() << std::endl;
        int signal = 0;
        // A signal that came during the start is still pending, as it was blocked, and ends the
        // wait at once. Leaving the block then destroys the server before main returns.
        sigwait(&ends, &signal);
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
    return 0;
}
