// Tables that say what each level of something is worth. Two kinds recur: the rows stand in the
// order of the levels, or each names its level.
//
//     class LobbySpecManager : public SpecByLevel<LobbySpec, &LobbySpec::LobbyLevel> {
//         using SpecByLevel::SpecByLevel;
//     };
#pragma once

#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>

namespace inn {

// Row n is for level n.
template <class Row> class SpecInOrderOfLevel {
public:
    explicit SpecInOrderOfLevel(std::string_view table) : specs(table) {}

    int MaxLevel() const { return static_cast<int>(specs.Rows().size()); }
    // Null where there is no such level.
    const Row* Find(int level) const { return specs.OfLevel(level); }

protected:
    const SpecLoader<Row> specs;
};

template <class Row, auto Level> class SpecByLevel {
public:
    explicit SpecByLevel(std::string_view table) : specs(table) {}

    // Null where there is no such level.
    const Row* GetSpecOfLevel(int level) const { return byLevel.Find(level); }
    // Throws there.
    const Row& GetSpec(int level) const { return byLevel.At(level); }
    std::span<const Row> Rows() const { return specs.Rows(); }

private:
    SpecLoader<Row> specs;
    SpecMap<Row, Level> byLevel{specs, Repeated::Fails};
};

} // namespace inn
