/*
 * Builds the window of guests from the guest table, one row for each entry, and animates its
 * opening and closing. The rows are filled as soon as they are made, while the contents still wait
 * to grow to full size.
 */
#include "samples/engine/GuestBook.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "samples/engine/Guests.h"

namespace sample {

using namespace engine;

BINDABLE(GuestBook, Component, PanelContents, Rows, OnCloseClicked);
BINDABLE(GuestRow, Component, NameLabel, WordsLabel, Icon, Mood);

void GuestBook::OnCreate() {
    for (const GuestInfo& guest : guests)
        Instantiate<GuestRow>("Windows/Guest", Rows)->Show(guest);
    PanelContents->SetLocalScale({0.7f, 0.7f, 1});
    ScaleTo(PanelContents, {1, 1, 1}, 0.3f).Ease(Easing::BackOut);
}

void GuestBook::OnCloseClicked() {
    // The window is destroyed only when the shrinking has ended; destroyed at once, it would
    // vanish without it.
    ScaleTo(PanelContents, {0.7f, 0.7f, 1}, 0.12f).Ease(Easing::QuadIn).Then(Bind(this, [this] {
        Owner().Destroy();
    }));
}

void GuestRow::Show(const GuestInfo& guest) {
    NameLabel->Text = guest.Name;
    WordsLabel->Text = guest.Words;
    Icon->Name = "face_" + std::string(guest.Figure);
    // The bar runs to a random value, as the table holds no mood.
    TweenTo(Mood, &ProgressBar::Value, LooseRandom().Range(0.4f, 1.0f), 0.9f).Delay(0.2f);
}

} // namespace sample
