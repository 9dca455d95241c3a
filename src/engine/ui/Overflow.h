// Lets a part of a hugging column scroll where the whole would be higher than the screen.
//
// While everything fits, nothing changes. Once it does not, the part moves into a scroll view, which takes
// its place in the column and is as high as the others leave room for.
#pragma once

#include "engine/ui/Widget.h"

#include <string>

namespace engine {

class Overflow : public Component {
public:
    std::string View; // a template: a widget with a ScrollView below it

    void OnAfterUpdate() override;

private:
    void MoveIntoView();

    Ref<Widget> view;
};

} // namespace engine
