// A view of 300 by 560 units with a list in it, whose rows show texts and are 100 units apart.
#pragma once

#include "engine/core/Bindable.h"
#include "engine/ui/Label.h"
#include "tests/engine/ui/InterfaceFixture.h"
#include "ui/lists/ScrollingList.h"

#include <numeric>

namespace inn {

class NameRow : public BaseListItem {
public:
    std::string Name;
    int Bindings = 0;
    int Stops = 0;

    void OnSetItemData(int, ListEntry data) override {
        Name = data.As<std::string>();
        ++Bindings;
    }
    void OnStopedList() override { ++Stops; }
};

template <class L> class ListFixture : public InterfaceFixture {
protected:
    explicit ListFixture(engine::Axis axis = engine::Axis::Vertical)
        : view(*Put<engine::Panel, TouchBox, ScrollView>("view", root, {0, 0}, {300, 560})
                    .template Get<ScrollView>()),
          list(Object::Make("list", root).template Add<L>()) {
        view.Axis = axis;
        view.Panel().Clips = true;
        list.scrollView = view;
        list.item = Put<Widget, NameRow>("item", root, {0, 0}, {0, 90}).template Get<NameRow>();
    }

    static List<std::string> Names(int count) {
        List<std::string> names;
        for (int i = 0; i < count; ++i)
            names.Add(std::to_string(i));
        return names;
    }
    // What the rows show, in the order of the pool.
    std::string Shown() const {
        std::string all;
        list.ForEachListItem([&](BaseListItem& row) {
            all += static_cast<NameRow&>(row).Name + " ";
            return true;
        });
        return all;
    }
    // The rows' places along the list, in the same order, as they stand in the view.
    std::vector<float> Places() const {
        std::vector<float> places;
        list.ForEachListItem([&](BaseListItem& row) {
            const Vec2 place = row.Owner().LocalPosition();
            places.push_back(view.Axis == engine::Axis::Vertical ? place.y : place.x);
            return true;
        });
        return places;
    }

    ScrollView& view;
    L& list;
};

} // namespace inn
