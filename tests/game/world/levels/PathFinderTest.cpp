#include "world/movement/PathFinder.h"

#include "world/movement/PathFinderManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <random>

namespace inn {
namespace {

// The first row is y = 0.
PathGrid GridOf(std::initializer_list<std::string_view> rows) {
    PathGrid grid{static_cast<int>(rows.begin()->size()), static_cast<int>(rows.size()), {}};
    for (const std::string_view row : rows)
        for (const char weight : row)
            grid.Cells.push_back(static_cast<std::uint8_t>(weight - '0'));
    return grid;
}

TEST(PathSearch, GoesByItsOwnRules) {
    constexpr int none = -1;
    const struct {
        const char* Name;
        PathGrid Grid;
        Point From, To;
        int Cost;
    } cases[] = {
        {"nowhere", GridOf({"11", "11"}), {0, 0}, {0, 0}, 0},
        {"straight and diagonal", GridOf({"1111", "1111", "1111"}), {0, 0}, {2, 1}, 24},
        {"heavy cells", GridOf({"1200", "0020", "0000"}), {0, 0}, {2, 1}, 48},
        {"between two corners", GridOf({"100", "010", "000"}), {0, 0}, {1, 1}, 14},
        {"out of a blocked cell", GridOf({"010", "000"}), {0, 0}, {1, 0}, 10},
        {"into a blocked cell", GridOf({"100", "111"}), {0, 0}, {1, 0}, none},
        {"into the last column", GridOf({"11", "11"}), {0, 0}, {1, 0}, none},
        {"by the last row", GridOf({"1011", "1111"}), {0, 0}, {2, 0}, none},
        {"out of the last row", GridOf({"11", "11"}), {0, 1}, {0, 0}, 10},
    };
    for (const auto& each : cases) {
        PathFinder finder(&each.Grid);
        const auto* const path = finder.FindPath(each.From, each.To);
        EXPECT_EQ(path ? path->back().G : none, each.Cost) << each.Name;
        EXPECT_TRUE(!path || path->front().Cell() == each.From) << each.Name;
    }
}

// The same search without the table of cells: both lists are scanned for every neighbour.
std::vector<Point> SearchByScanning(const PathGrid& grid, Point start, Point end) {
    using Less = decltype([](const PathFinderNode& a, const PathFinderNode& b) { return a.F < b.F; });
    PriorityQueueB<PathFinderNode, Less> open;
    std::vector<PathFinderNode> closed;
    open.Push({10, 0, 10, start.X, start.Y, start.X, start.Y});
    while (open.Count() > 0 && (closed.empty() || closed.back().Cell() != end)) {
        const PathFinderNode from = closed.emplace_back(open.Pop());
        for (const Point step : {Point{0, -1}, {1, 0}, {0, 1}, {-1, 0}, {1, -1}, {1, 1}, {-1, 1}, {-1, -1}}) {
            const Point to{from.X + step.X, from.Y + step.Y};
            if (!grid.Contains(to) || !grid.Contains({to.X + 1, to.Y + 1}) || !grid.Cells[grid.IndexOf(to)])
                continue;
            const int cost = from.G + (step.X && step.Y ? 14 : 10) * grid.Cells[grid.IndexOf(to)];
            std::size_t known = 0;
            while (known < open.Count() && open[known].Cell() != to)
                ++known;
            if (known < open.Count() && open[known].G <= cost)
                continue;
            if (known < open.Count())
                open.RemoveAt(known);
            const int rest = 10 * (std::abs(to.X - end.X) + std::abs(to.Y - end.Y));
            if (std::ranges::count(closed, to, &PathFinderNode::Cell) == 0)
                open.Push({cost + rest, cost, rest, to.X, to.Y, from.X, from.Y});
        }
    }
    std::vector<Point> path;
    if (closed.back().Cell() == end)
        for (Point cell = end; path.empty() || path.front() != start;) {
            path.insert(path.begin(), cell);
            const auto node = std::ranges::find(closed, cell, &PathFinderNode::Cell);
            cell = {node->PX, node->PY};
        }
    return path;
}

TEST(PathSearch, FindsWhatScanningItsListsFinds) {
    std::minstd_rand random(7);
    PathGrid grid{16, 12, std::vector<std::uint8_t>(16 * 12)};
    PathFinder finder(&grid);
    int found = 0;
    for (int round = 0; round < 150; ++round) {
        std::ranges::generate(grid.Cells, [&] { return random() % 3; });
        const Point start{0, static_cast<int>(random() % 11)}, end{14, static_cast<int>(random() % 11)};
        std::vector<Point> cells;
        if (const auto* const path = finder.FindPath(start, end))
            std::ranges::transform(*path, std::back_inserter(cells), &PathFinderNode::Cell);
        found += !cells.empty();
        ASSERT_TRUE(cells == SearchByScanning(grid, start, end)) << "round " << round;
    }
    EXPECT_GT(found, 50);
}

TEST(PathSearch, GivesUpAtItsLimit) {
    const PathGrid corridor = GridOf({"1111111", "0000000"});
    PathFinder finder(&corridor);
    finder.SearchLimit = 4;
    EXPECT_TRUE(finder.FindPath({0, 0}, {5, 0}));
    finder.SearchLimit = 3;
    EXPECT_FALSE(finder.FindPath({0, 0}, {5, 0}));
    EXPECT_TRUE(finder.Stopped());
}

TEST(PathSearch, IsGrantedInTheOrderOfAsking) {
    PathFinderManager searches;
    for (int open = 0; open < PathFinderManager::MaxCalcCount; ++open)
        ASSERT_FALSE(searches.CheckAvailability({}));
    const PathTicket first = searches.CheckAvailability({}), second = searches.CheckAvailability({});
    ASSERT_TRUE(first && second);
    searches.EndCalc();
    searches.EndCalc();
    EXPECT_TRUE(searches.CheckAvailability(second));
    EXPECT_FALSE(searches.CheckAvailability(first));
    EXPECT_FALSE(searches.CheckAvailability(second));
}

} // namespace
} // namespace inn
