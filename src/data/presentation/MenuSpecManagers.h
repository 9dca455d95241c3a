// The main menu and the notices.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "data/tables/SpecLoader.h"

#include <algorithm>
#include <span>
#include <stdexcept>
#include <string_view>
#include <vector>

namespace inn {

class MenuCategorySpecManager {
public:
    explicit MenuCategorySpecManager(std::string_view table) : specs(table) {}

    std::span<const MenuCategorySpec> SpecList() const { return specs.Rows(); }
    // Throws where the menu has no such category.
    const MenuCategorySpec& FindByType(MenuCategoryType type) const {
        const auto* const found =
            specs.FirstWhere([type](const MenuCategorySpec& spec) { return spec.CategoryType == type; });
        if (!found)
            throw std::runtime_error("The menu has no category " + ToText(type) + ".");
        return *found;
    }

private:
    SpecLoader<MenuCategorySpec> specs;
};

class MenuItemSpecManager {
public:
    explicit MenuItemSpecManager(std::string_view table) : specs(table) {}

    std::span<const MenuItemSpec> SpecList() const { return specs.Rows(); }
    // Null where the menu has no such item.
    const MenuItemSpec* FindByType(MenuItemType type) const {
        return specs.FirstWhere([type](const MenuItemSpec& spec) { return spec.MenuItemType == type; });
    }

private:
    SpecLoader<MenuItemSpec> specs;
};

class NoticeSpecManager {
public:
    explicit NoticeSpecManager(std::string_view table) : specs(table) {}

    // Those that are shown, in their order.
    std::vector<const NoticeSpec*> GetAllNoticeList() const {
        auto shown = specs.AllWhere([](const NoticeSpec& notice) { return notice.SortNumber > 0; });
        std::ranges::stable_sort(shown, {}, &NoticeSpec::SortNumber);
        return shown;
    }

    // --- Not used by the game yet
    // Null where there is no such notice.
    const NoticeSpec* FindNoticeByIndex(int uniqueID) const {
        return specs.FirstWhere([uniqueID](const NoticeSpec& notice) { return notice.UniqueID == uniqueID; });
    }

private:
    SpecLoader<NoticeSpec> specs;
};

} // namespace inn
