// The sample's main screen: fills the inn with its guests and answers the buttons below.
#pragma once

#include "engine/ui/Label.h"
#include "engine/world/Room.h"

namespace sample {

class House : public engine::Component {
public:
    std::vector<engine::Ref<engine::Room>> Rooms; // from the ground up
    engine::Ref<engine::Label> GoldLabel;
    engine::Ref<engine::Label> LightLabel;

    void OnGuestsClicked();
    void OnCheerClicked();
    void OnLightClicked();

    void OnStart() override;
    void OnUpdate() override;

private:
    engine::Routine ShowAll();
    void EarnGold(int amount);
    void PlaySound(std::string_view name);

    engine::Ref<engine::Object> guestBook;
    int gold = 120;
    bool isNight = false;
};

} // namespace sample
