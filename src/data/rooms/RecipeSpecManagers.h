// The recipes of the restaurant and of the alchemy room.
#pragma once

#include "data/rooms/RecipeSpecs.h"
#include "data/tables/SpecLoader.h"

#include <algorithm>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

template <class Row> class RecipeSpecManager {
public:
    explicit RecipeSpecManager(std::string_view table) : specs(table) {
        for (RecipeSpec& recipe : specs.Rows()) {
            recipe.MaterialId = recipe.AllMaterials();
            recipe.Quantity = recipe.AllQuantities();
        }
    }

    std::span<const Row> GetAllSpecs() const { return specs.Rows(); }
    // Null where there is no such recipe.
    const Row* FindByIndex(int index) const {
        return specs.FirstWhere([index](const Row& recipe) { return recipe.UniqueIndex == index; });
    }
    std::vector<const Row*> AvailableSpec(bool onlyOpened) const {
        return specs.AllWhere([=](const Row& recipe) { return recipe.IsOpen || !onlyOpened; });
    }
    // The open ones: a room's level locks no recipe.
    std::vector<const Row*> AvailableSpec(int /*level*/) const { return AvailableSpec(true); }

private:
    SpecLoader<Row> specs;
};

class RestaurantSpecManager : public RecipeSpecManager<RestaurantSpec> {
    using RecipeSpecManager::RecipeSpecManager;
};

class AlchemySpecManager : public RecipeSpecManager<AlchemySpec> {
public:
    using RecipeSpecManager::RecipeSpecManager;

    // In the order of their indexes.
    std::vector<const AlchemySpec*> AvailableSpec(bool onlyOpened) const {
        auto recipes = RecipeSpecManager::AvailableSpec(onlyOpened);
        std::ranges::stable_sort(recipes, {}, &AlchemySpec::UniqueIndex);
        return recipes;
    }
    std::vector<const AlchemySpec*> AvailableSpec(int /*level*/) const { return AvailableSpec(true); }
};

} // namespace inn
