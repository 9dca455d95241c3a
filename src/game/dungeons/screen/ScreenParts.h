// Small parts of a battle's screen.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

// A wave that approaches: it slides along the gauge from the right to the party at its left end.
class UiWaveIcon : public Component {
public:
    static constexpr float HalfMaxOfGauge = 230;

    void Init(int count);
    void SetPosition(float cur, float max); // seconds that are left, of those that the gauge spans

private:
    Ref<Label> MonsterCountLabel;
};

// Asks whether to give the battle up. A tutorial and an automatic retry have none.
class ExitButtonControl : public Component {
public:
    void Init(std::function<void()> callback);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    void OnExitButtonClicked();

    void OnUpdate() override;

private:
    std::function<void()> ExitCallback;
    Ref<Object> ExitButtonObject;
};

} // namespace inn
