/*
 * Finds a path by taking the node with the lowest F from open, pricing its neighbours in Expand
 * and moving it to closed, until the end cell is taken. Search and Expand share costToBeat, which
 * holds for each cell either unseen, the cost of its entry in open, or isClosed. FindPath then has
 * KeepOnlyPath cut closed down to the path and returns a pointer to that same list, which the next
 * search clears.
 */
#include "world/movement/PathFinder.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <limits>
#include <span>
#include <stdexcept>

namespace inn {

namespace {

// The order decides between paths of the same cost.
constexpr Point directions[] = {{0, -1}, {1, 0}, {0, 1}, {-1, 0}, {1, -1}, {1, 1}, {-1, 1}, {-1, -1}};
// Added once per turn and not multiplied by the cell's factor.
constexpr int turnCost = 20;

// In costToBeat, beside the cost of an open cell
constexpr int unseen = std::numeric_limits<int>::max();
// The lowest int is below any cost, so the test in Expand rejects closed cells without a check of
// its own; unseen, the highest, is beaten by any real cost.
constexpr int isClosed = std::numeric_limits<int>::min();

// Tests the pointer before the constructor binds its reference member to it.
const PathGrid& Checked(const PathGrid* grid) {
    if (!grid)
        throw std::invalid_argument("Grid cannot be null");
    return *grid;
}

// Prefers cells near the straight line.
int TieBreak(Point from, Point start, Point end) {
    // The cross product grows with the distance from the line. From (0,0) to (40,0), a cell at
    // (20,30) gives 1200 and so adds 1; below 1000 the division leaves 0.
    const int cross = (start.Y - end.Y) * (from.X - end.X) - (start.X - end.X) * (from.Y - end.Y);
    return std::abs(cross) / 1000;
}

} // namespace

PathFinder::PathFinder(const PathGrid* grid) : grid(Checked(grid)) {}

void PathFinder::SetHeavyDiagonals(bool isHeavy) {
    // With an estimate of 10 this gives 14, or 10 when not heavy, which makes HeavyDiagonals()
    // false. It is not recomputed if HeuristicEstimate changes later.
    diagonalCost = static_cast<int>(static_cast<float>(HeuristicEstimate) * (isHeavy ? 1.414f : 1));
}

const std::vector<PathFinderNode>* PathFinder::FindPath(Point start, Point end) {
    const auto began = std::chrono::steady_clock::now();
    // Clears a stop request left from an earlier search, which would otherwise end this one at
    // once.
    stop = stopped = false;
    const bool isFound = Search(start, end);
    CompletedTime = std::chrono::duration<float>(std::chrono::steady_clock::now() - began).count();
    if (isFound)
        KeepOnlyPath();
    stopped = true;
    return isFound ? &closed : nullptr;
}

bool PathFinder::Search(Point start, Point end) {
    open.Clear();
    closed.clear();
    costToBeat.assign(grid.Cells.size(), unseen);
    Report(DebugProgress, {.F = -1, .G = -1, .X = start.X, .Y = start.Y}, PathFinderNodeType::Start);
    Report(DebugProgress, {.F = -1, .G = -1, .X = end.X, .Y = end.Y}, PathFinderNodeType::End);

    // The start names itself as its parent, so it has no direction yet.
    open.Push({HeuristicEstimate, 0, HeuristicEstimate, start.X, start.Y, start.X, start.Y});
    while (open.Count() > 0 && !stop) {
        const PathFinderNode node = open.Pop();
        Report(DebugProgress, node, PathFinderNodeType::Current);
        if (node.Cell() == end) {
            closed.push_back(node);
            return true;
        }
        // Tested after the end cell, so reaching the end still counts at the limit. With 2000, the
        // 2002nd node taken gives up.
        if (std::ssize(closed) > SearchLimit)
            return false;
        Expand(node, start, end);
        closed.push_back(node);
        // Only the start can lie outside the grid, since Expand pushes no such cell.
        if (grid.Contains(node.Cell()))
            costToBeat[grid.IndexOf(node.Cell())] = isClosed;
        Report(DebugProgress, node, PathFinderNodeType::Close);
    }
    return false;
}

void PathFinder::Expand(const PathFinderNode& parent, Point start, Point end) {
    // The four straight steps come first in the table, so the first four leave out the diagonals.
    for (const Point step : std::span(directions).first(Diagonals ? 8 : 4)) {
        const Point cell{parent.X + step.X, parent.Y + step.Y};
        // Also keeps the index below valid. A width of 10 admits X from 0 to 8.
        if (cell.X < 0 || cell.X >= grid.Width - 1 || cell.Y < 0 || cell.Y >= grid.Height - 1)
            continue;
        const int cost = StepCost(parent, step);
        int& best = costToBeat[grid.IndexOf(cell)];
        // An equal cost does not replace the entry, so the parent found first stays.
        if (cost == 0 || best <= parent.G + cost)
            continue;
        // Closed cells were skipped above, so a known cost means that the cell is in open, and the
        // loop needs no bound.
        if (best != unseen) {
            std::size_t worse = 0;
            while (open[worse].Cell() != cell)
                ++worse;
            open.RemoveAt(worse);
        }
        best = parent.G + cost;
        const int rest = Estimate(cell, end) + (TieBreaker ? TieBreak(parent.Cell(), start, end) : 0);
        const PathFinderNode node{best + rest, best, rest, cell.X, cell.Y, parent.X, parent.Y};
        open.Push(node);
        Report(DebugProgress, node, PathFinderNodeType::Open);
    }
}

// 0 where the cell is blocked.
int PathFinder::StepCost(const PathFinderNode& parent, Point step) const {
    const bool isDiagonal = step.X != 0 && step.Y != 0;
    // A factor of 3 makes a straight step cost 30 and a heavy diagonal one 42, at the default
    // values.
    const int cost = (isDiagonal && HeavyDiagonals() ? diagonalCost : HeuristicEstimate) *
                     grid.Cells[grid.IndexOf({parent.X + step.X, parent.Y + step.Y})];
    if (cost == 0 || !PunishChangeDirection)
        return cost;
    // A diagonal arrival counts as horizontal: a sideways step after it is free of turnCost, while
    // one that changes Y pays it.
    const bool wasHorizontal = parent.X != parent.PX;
    return (wasHorizontal ? step.Y : step.X) != 0 ? cost + turnCost : cost;
}

int PathFinder::Estimate(Point cell, Point end) const {
    const int dx = std::abs(cell.X - end.X), dy = std::abs(cell.Y - end.Y);
    // For dx 3, dy 4 and an estimate of 10: MaxDXDY 40, Euclidean 50, EuclideanNoSQR 250, Custom1
    // 110, and 70 by default.
    switch (Formula) {
    case HeuristicFormula::MaxDXDY: return HeuristicEstimate * std::max(dx, dy);
    case HeuristicFormula::Euclidean: return static_cast<int>(HeuristicEstimate * std::hypot(dx, dy));
    case HeuristicFormula::EuclideanNoSQR: return HeuristicEstimate * (dx * dx + dy * dy);
    case HeuristicFormula::Custom1: return HeuristicEstimate * (std::max(dx, dy) + dx + dy);
    default: return HeuristicEstimate * (dx + dy);
    }
}

// A parent is closed before its children, so the path is gathered at the list's end in one pass.
void PathFinder::KeepOnlyPath() {
    // Needs the end node last in closed. With A, B, C, D, where D came from B and B from A, B
    // moves to slot 2 and A to slot 1, and erasing slot 0 leaves A, B, D. A write never lands
    // below the index being read, so no unread node is lost.
    std::size_t first = closed.size() - 1;
    for (std::size_t index = first; index-- > 0;)
        if (closed[index].Cell() == Point{closed[first].PX, closed[first].PY}) {
            closed[--first] = closed[index];
            Report(DebugFoundPath, closed[first], PathFinderNodeType::Path);
        }
    closed.erase(closed.begin(), closed.begin() + static_cast<std::ptrdiff_t>(first));
}

void PathFinder::Report(bool isWanted, const PathFinderNode& node, PathFinderNodeType type) const {
    if (isWanted)
        PathFinderDebug({node.PX, node.PY}, node.Cell(), type, node.F, node.G);
}

} // namespace inn
