// What the connection shows to the player: that a request is under way, and what became of it. The
// application object adds what it knows of the account.
#pragma once

#include "app/NetworkEnvironment.h"

#include <string>

namespace inn {

class NetworkWindows : public NetworkHost {
public:
    // The page where a newer version of the game is found.
    explicit NetworkWindows(std::string storeAddress) : storeAddress(std::move(storeAddress)) {}

    void PushLoadingIndicator() override;
    void PopLoadingIndicator() override;
    std::string Message(std::string_view key) const override;
    void ShowNotice(const std::string& message, Button button) override;
    void TerminateApplication(ServerFailureType reason) override;
    void ExitSystemByInconsistency(std::string_view reason) override;

private:
    std::string storeAddress;
};

} // namespace inn
