// A number between two bounds, with a button for one more and one for one less.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class ValueSelector : public Component {
public:
    Ref<Sprite> PlusButtonSprite;
    Ref<Sprite> MinusButtonSprite;

    // The listener hears of the next change, not of this.
    void Init(int minCount, int maxCount, int currentCount, std::function<void(int)> onCountChanged);
    // Other bounds, of which the listener does hear.
    void Refresh(int minCount, int maxCount, int currentCount);
    int CurrentCount() const { return currentCount; }

    void OnPlusClicked() { Step(1); }
    void OnMinusClicked() { Step(-1); }

    // --- Not used by the game yet
    void DisableAllSelector(); // in looks only

private:
    void Set(int minCount, int maxCount, int count);
    void Step(int by);
    void ShowButtons(bool canAdd, bool canTake);

    int minCount = 0;
    int maxCount = 0;
    int currentCount = 0;
    std::function<void(int)> onCountChanged;
};

} // namespace inn
