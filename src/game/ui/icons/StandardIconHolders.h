// Where standard icons come from. A template gives each a place, and "Scale" there sets its size:
//
//     {"From": "UI2/Parts/IconHolder", "Name": "Reward", "Scale": 0.75}
//
// A row of them is a UI2/Parts/IconRow above as many UI2/Parts/IconPlace. Icons are made when they
// are first needed, also below inactive objects, and go with their place.
#pragma once

#include "ui/icons/StandardIconHandler.h"

#include <vector>

namespace inn {

struct StandardIconCache {
    static StandardIconHandler& CreateIconObjectUnder(Object& parent);
};

class StandardIconDefaultHolder : public Component {
public:
    HandlerType IconType = HandlerType::None;
    bool IsUpdatingStateLabelForHero = false; // its label says what the hero is busy with

    StandardIconHandler& Icon();
    void OnCreate() override { Icon(); }

private:
    Ref<StandardIconHandler> RealIconData;
};

class StandardIconDefaultHolders : public Component {
public:
    HandlerType IconType = HandlerType::None;
    std::vector<Ref<Object>> IconHolders; // its children, unless the template names others

    const std::vector<Ref<StandardIconHandler>>& Icons();
    void Init() { Icons(); }
    void Clear();
    void ShowFirst(std::size_t count);                                      // and hides the other places
    void SetClickHandler(const StandardIconHandler::ClickHandler& handler); // none: no clicks
    void SetBedroomBuffPresentationEnabled(bool enabled);

    void OnCreate() override { Init(); }

private:
    std::vector<Ref<StandardIconHandler>> icons;
};

} // namespace inn
