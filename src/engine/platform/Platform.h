// The outside world as the engine sees it.
//
// The program hands one Platform to the engine at start. A window's platform is made by
// MakeWindowPlatform, a headless one by MakeHeadlessPlatform; a test replaces single parts.
// Everything here is called on the main thread, but for Clock, which any thread may read.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

class Screen;      // platform/Screen.h
class SoundDevice; // platform/SoundDevice.h
class Http;        // platform/Http.h
class DataFolder;  // platform/DataFolder.h
struct InputState; // platform/Input.h

// The device's clock, its time zone, and the passing of real time. A headless clock moves only
// when told to, so that neither tests nor fast runs depend on the machine.
class Clock {
public:
    virtual ~Clock() = default;
    // 100-nanosecond ticks since 0001-01-01 00:00 in universal time.
    virtual std::int64_t UniversalTicks() const = 0;
    // The time zone's offset from universal time, in seconds, at such a moment.
    virtual int ZoneOffset(std::int64_t universalTicks) const = 0;
    // Seconds since some fixed moment; never runs backwards.
    virtual double RealSeconds() const = 0;
    // Blocks the caller, or moves a clock that is set by hand.
    virtual void Sleep(double seconds) = 0;
    // Calls back once, on any thread, when so many seconds have passed; the number cancels it.
    // After Cancel returns, the call has ended or will never come.
    virtual std::uint64_t After(double seconds, std::function<void()> callback) = 0;
    virtual void Cancel(std::uint64_t timer) = 0;
    // A clock that is set by hand calls this each time before it moves. The engine has it wait for the
    // answers of servers, so that what happens does not depend on their speed.
    virtual void HoldFor(std::function<void()>) {}
};

// What is left of the device once clock, screen, input, sound, files and network are set apart.
class Device {
public:
    virtual ~Device() = default;
    // The system's language as a two-letter code, "ko".
    virtual std::string Language() const = 0;
    // A text that stays the same for this device and says nothing about its owner.
    virtual std::string Identifier() const = 0;
    // Opens a web address outside the game. Only http and https are opened.
    virtual bool OpenAddress(std::string_view address) = 0;
    virtual std::string Clipboard() const = 0;
    virtual void SetClipboard(std::string_view text) = 0;
};

// Where the state of fingers, mouse and keys comes from. Read once at the start of each frame.
class Input {
public:
    virtual ~Input() = default;
    virtual void Read(InputState& state) = 0;
    // Shows or hides the device's keyboard while a text input has the focus.
    virtual void ShowKeyboard(bool) {}
};

struct Platform {
    Platform();
    Platform(Platform&&) noexcept;
    Platform& operator=(Platform&&) noexcept;
    ~Platform();

    std::unique_ptr<engine::Clock> Clock;
    std::unique_ptr<engine::Screen> Screen;
    std::unique_ptr<engine::Input> Input;
    std::unique_ptr<engine::SoundDevice> Sound;
    std::unique_ptr<engine::DataFolder> Data;
    std::unique_ptr<engine::Http> Http;
    std::unique_ptr<engine::Device> Device;
};

} // namespace engine
