// Two players of one server, each on a device with a data folder of its own. A process has room for one
// engine, so they take turns:
//
//     class Neighbours : public TwoDevices<GameFixture> {};
//     EnterInn();      // "Innkeeper"
//     ChangeDevices(); // "Innkeeper2", whose account is opened now
//     ChangeDevices(); // "Innkeeper" again
//
// Seed and Stored are about whoever plays. What needs both at once, as a chat does, takes a TestClient.
#pragma once

#include "engine/platform/DataFolders.h"
#include "engine/platform/Devices.h"
#include "tests/game/support/GameFixture.h"

#include <memory>
#include <utility>

namespace inn {

template <class Fixture> class TwoDevices : public Fixture {
protected:
    // Ends the game, which must agree with the server, and enters the inn on the other device.
    void ChangeDevices() {
        this->ExpectAgreement();
        this->engine.LoadScene("InitialScene"); // the old scene goes at once, the next comes with a frame
        Platform& platform = this->engine.Platform();
        const bool isNew = !otherDevice;
        if (isNew)
            otherDevice = std::make_unique<engine::HeadlessDevice>(*otherData, platform.Device->Language());
        std::swap(platform.Data, otherData);
        std::swap(platform.Device, otherDevice);

        this->Reach("title");
        isNew ? this->SignInAsGuest() : this->Tap("TouchTheScreenTexture");
        this->Reach("inn");
        this->Settle();
    }

private:
    std::unique_ptr<engine::DataFolder> otherData = engine::MakeMemoryFolder();
    std::unique_ptr<engine::Device> otherDevice;
};

} // namespace inn
