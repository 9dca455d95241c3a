// Spends the account's ticket for one hero: it becomes another of its grade and evolution, or stays as it is
// and the player gets dungeon keys. After a failure the window stays, and nothing has changed.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <memory>

namespace inn {

class HeroData;
struct HeroSpec;

class UiWinHeroTransformCheck : public UiWindow {
public:
    // While the account has the ticket for its line, up to the offer's last day by the device's clock.
    static bool IsOffered(const HeroSpec& spec);
    // A callback runs once the player has read the result and this window has closed. Either may be none.
    static Ref<UiWinHeroTransformCheck> Create(std::shared_ptr<HeroData> sourceHeroData,
                                               std::function<void()> transformedCallback,
                                               std::function<void()> keyReceivedCallback);

    Ref<Label> MessageLabel;
    std::shared_ptr<HeroData> SourceHeroData;
    std::function<void()> TransformedCallback, KeyReceivedCallback;

    void OnButtonClicked_KeyReceive();
    void OnButtonClicked_Tranform() { Start(ChooseAndTransform()); }

private:
    Routine ChooseAndTransform();
    std::function<void()> CloseThen(std::function<void()> callback);
};

} // namespace inn
