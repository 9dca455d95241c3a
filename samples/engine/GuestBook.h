// The window that lists all guests.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"

namespace sample {

class GuestBook : public engine::Component {
public:
    // Scaled on opening and closing, in place of the window's own object.
    engine::Ref<engine::Object> PanelContents;
    // The parent under which one row for each guest is instantiated.
    engine::Ref<engine::Object> Rows;

    void OnCloseClicked();
    void OnCreate() override;
};

// A declaration is enough for the reference in Show and keeps the guest table out of this header.
struct GuestInfo;

// One of its rows.
class GuestRow : public engine::Component {
public:
    engine::Ref<engine::Label> NameLabel;
    engine::Ref<engine::Label> WordsLabel;
    engine::Ref<engine::Sprite> Icon;
    engine::Ref<engine::ProgressBar> Mood;

    void Show(const GuestInfo& guest);
};

} // namespace sample
