// Locks and unlocks heroes for one button, a request at a time.
#pragma once

#include <functional>
#include <memory>

namespace inn {

class HeroData;

class HeroLockSwitch {
public:
    static const char* SpriteName(const HeroData& hero);

    // Until the request is answered or finally dropped, so also while it is being tried again.
    bool IsBusy() const { return !request.expired(); }
    // Ignored while busy. The hero changes with the answer, whoever is still there to see it.
    void Toggle(const std::shared_ptr<HeroData>& hero, std::function<void()> onChanged);

private:
    std::weak_ptr<void> request; // lives in the request's callback
};

} // namespace inn
