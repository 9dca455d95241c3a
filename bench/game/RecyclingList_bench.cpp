// A list of 10,000 elements, scrolled from one end to the other: what the list itself costs in each
// frame, the binding of its rows included, and what the whole frame costs.
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/ui/Label.h"
#include "engine/ui/Root.h"
#include "ui/lists/AdvenceListContent.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

class GuestRow : public BaseListItem {
public:
    Ref<Label> NameLabel;
    Ref<Label> RoomLabel;

    void OnSetItemData(int index, ListEntry data) override {
        NameLabel->Text = data.As<std::string>();
        RoomLabel->Text = std::to_string(index);
    }
};
BINDABLE(GuestRow, BaseListItem, NameLabel, RoomLabel);

Ref<Label> AddLabel(Object& row, std::string_view name) {
    Label& label = Object::Make(name, row).Add<Label>();
    label.Size = {300, 40};
    return label;
}

class Inn {
public:
    Inn() : engine(MakeHeadlessPlatform(), {.Seed = 1}), root(Object::Make("Root")) {
        root.Add<Root>();
        const Ref<Object> parts = Instantiate("UI2/Parts/AdvenceListContent", root);
        List = parts->Get<AdvenceListContent>();
        Object& row = *Instantiate("UI2/Parts/Row", root);
        auto& item = row.Add<GuestRow>();
        item.NameLabel = AddLabel(row, "NameLabel");
        item.RoomLabel = AddLabel(row, "RoomLabel");
        List->item = item;

        engine::List<std::string> guests;
        for (int i = 0; i < 10'000; ++i)
            guests.Add("Guest number " + std::to_string(i));
        List->SetData(guests, true);
        engine.Frame(1.0 / 60);
    }

    // On by as much as a strong fling, and back to the start from the end.
    void Scroll() {
        const float before = List->Scrolled();
        List->scrollView->ScrollBy(150);
        if (List->Scrolled() == before)
            List->scrollView->Reset();
    }

    Engine engine;
    Object& root;
    Ref<AdvenceListContent> List;
};

void ListAlone(benchmark::State& state) {
    Inn inn;
    for (auto _ : state) {
        inn.Scroll();
        inn.List->OnAfterUpdate();
    }
}
// Its number of frames brings it to the end and back.
BENCHMARK(ListAlone)->Unit(benchmark::kMicrosecond)->Iterations(20'000);

void WholeFrame(benchmark::State& state) {
    Inn inn;
    for (auto _ : state) {
        inn.Scroll();
        inn.engine.Frame(1.0 / 60);
    }
}
BENCHMARK(WholeFrame)->Unit(benchmark::kMicrosecond)->Iterations(20'000);

} // namespace

} // namespace inn
