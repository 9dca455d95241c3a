// In which order the managers of design tables are made, and from which tables. The start of the
// game, the local server's downloads and the check of the game's data all go by this list.
#pragma once

#include "data/SpecManagers.h"

#include <functional>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

struct SpecStep {
    static constexpr int BeforeDownload = 0; // the group that the title screen needs
    static constexpr int LastGroup = 21;

    int Group; // each is made in a frame of its own
    std::vector<std::string_view> Tables;
    std::function<void(SpecManagers&)> Create;

    template <class Manager, class... Names>
    SpecStep(int group, std::shared_ptr<Manager> SpecManagers::* field, Names... tables);
};

// Each folder makes its own managers (SpecMaking.h), so that a change to one does not compile all.
template <class Manager>
std::shared_ptr<Manager> MakeSpecManager(SpecManagers& specs, std::span<const std::string_view> tables);

std::span<const SpecStep> SpecOrder();

// Makes the managers of one group.
void CreateSpecManagers(SpecManagers& specs, int group);

} // namespace inn
