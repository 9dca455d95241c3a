// The account with which a player signs in to games on all devices.
#pragma once

#include "foundation/Names.h"

#include <functional>
#include <string>

namespace inn {

class GameSignIn {
public:
    virtual ~GameSignIn() = default;

    virtual bool IsAuthenticated() const = 0;
    // Asks the player. The answer comes on the main thread, at once or later.
    virtual void Authenticate(std::function<void(bool success)> answer) = 0;
    // Who is signed in; empty for nobody. It opens the player's account: never show or log it.
    virtual std::string PlayerId() const = 0;
    virtual void SignOut() = 0;
};

// Whoever uses this device is its one player.
class LocalSignIn : public GameSignIn {
public:
    bool IsAuthenticated() const override { return isAuthenticated; }
    void Authenticate(std::function<void(bool success)> answer) override;
    std::string PlayerId() const override;
    void SignOut() override { isAuthenticated = false; }

private:
    bool isAuthenticated = false;
};

} // namespace inn
