// A window's own conditions on what its list shows, beside those that the player selects.
//
//     Candidates->Filter += [](const HeroData& hero) { return !hero.IsLocked; };
#pragma once

#include "items/Items.h"

#include <algorithm>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace inn {

// An entry must pass all of them. They are asked in the order in which they were added.
template <class T> class FilterChain {
public:
    using Predicate = std::function<bool(T&)>;
    using Token = int;

    Token operator+=(Predicate predicate) {
        return predicates.emplace(++last, std::move(predicate)).first->first;
    }
    void Remove(Token token) { predicates.erase(token); }
    void Clear() { predicates.clear(); }
    bool Accepts(T& entry) const {
        return std::ranges::all_of(predicates,
                                   [&](const auto& predicate) { return predicate.second(entry); });
    }

private:
    std::map<Token, Predicate> predicates;
    Token last = 0;
};

template <class T> struct IHasFilter {
    FilterChain<T> Filter;
};

template <class T> struct InventoryFilterAction {
    std::string DisplayName;
    typename FilterChain<T>::Predicate FilterFunc;
};

// Switches named conditions of one list on and off. It must not outlast that list.
template <class T> class InventoryFilterController {
public:
    using Action = std::shared_ptr<const InventoryFilterAction<T>>;

    explicit InventoryFilterController(IHasFilter<T>& hasFilter) : filter(hasFilter.Filter) {}

    int Count() const { return static_cast<int>(registered.size()); }
    // False where nothing changes.
    bool TryRegister(const Action& action) {
        if (registered.contains(action))
            return false;
        registered[action] = filter += action->FilterFunc;
        return true;
    }
    bool TryRemove(const Action& action) {
        const auto removed = registered.extract(action);
        if (removed)
            filter.Remove(removed.mapped());
        return !removed.empty();
    }
    void Toggle(const Action& action) {
        if (!TryRemove(action))
            TryRegister(action);
    }
    void Clear() {
        for (const auto& [action, token] : std::exchange(registered, {}))
            filter.Remove(token);
    }

private:
    FilterChain<T>& filter;
    std::map<Action, typename FilterChain<T>::Token> registered;
};

// "ArmorOnly", "WeaponOnly" and "AccessoryOnly".
struct ItemFilterPreset {
    using Action = InventoryFilterController<ItemInstance>::Action;

    static void Initialize();                       // makes them anew, named in the reader's language
    static Action Get(std::string_view presetName); // throws for an unknown name
    static std::vector<Action> GetAll();
};

// --- Not used by the game yet

struct ItemFilterExtension {
    using Controller = InventoryFilterController<ItemInstance>;

    static bool TryRegister(Controller& controller, std::string_view presetName) {
        return controller.TryRegister(ItemFilterPreset::Get(presetName));
    }
    static bool TryRemove(Controller& controller, std::string_view presetName) {
        return controller.TryRemove(ItemFilterPreset::Get(presetName));
    }
    static void Toggle(Controller& controller, std::string_view presetName) {
        controller.Toggle(ItemFilterPreset::Get(presetName));
    }
};

} // namespace inn
