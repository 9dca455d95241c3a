// A weighted A* search over a grid of cells. One belongs to each walk grid and serves all its searches.
//
// It is quick rather than exact: the estimate may exceed the true cost, a cell once closed is never opened
// again, diagonal steps cut corners, and the grid's last row and column are never entered.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"
#include "world/movement/PriorityQueueB.h"

#include <cstdint>
#include <vector>

namespace inn {

struct Point {
    int X = 0, Y = 0;
    friend bool operator==(Point, Point) = default;
};

// What it costs to step onto each cell, as a factor; 0 blocks it.
struct PathGrid {
    int Width = 0, Height = 0;
    std::vector<std::uint8_t> Cells; // row by row

    std::size_t IndexOf(Point cell) const { return static_cast<std::size_t>(cell.X + cell.Y * Width); }
    bool Contains(Point cell) const {
        return cell.X >= 0 && cell.X < Width && cell.Y >= 0 && cell.Y < Height;
    }
};

struct PathFinderNode {
    int F = 0, G = 0, H = 0; // the whole estimate, the cost so far, the estimate of the rest
    int X = 0, Y = 0;
    int PX = 0, PY = 0; // from where it was reached

    Point Cell() const { return {X, Y}; }
};

enum class PathFinderNodeType { Start = 1, End = 2, Open = 4, Close = 8, Current = 16, Path = 32 };
enum class HeuristicFormula { Manhattan = 1, MaxDXDY, DiagonalShortCut, Euclidean, EuclideanNoSQR, Custom1 };

class PathFinder {
public:
    explicit PathFinder(const PathGrid* grid); // it must outlive the finder

    // From start to end, both included; null where none is found. Good until the next search.
    const std::vector<PathFinderNode>* FindPath(Point start, Point end);
    bool Stopped() const { return stopped; }

    HeuristicFormula Formula = HeuristicFormula::Manhattan;
    bool Diagonals = true;
    int HeuristicEstimate = 10; // also the cost of a straight step
    bool PunishChangeDirection = false;
    bool TieBreaker = false;
    int SearchLimit = 2000; // closed cells
    bool HeavyDiagonals() const { return HeuristicEstimate < diagonalCost; }

    float CompletedTime = 0;     // seconds that the last search took
    bool DebugProgress = false;  // reports every step of a search,
    bool DebugFoundPath = false; // and the path: from, cell, what happened, total cost, cost
    Event<Point, Point, PathFinderNodeType, int, int> PathFinderDebug;

    // --- Not used by the game yet
    void SetHeavyDiagonals(bool isHeavy);
    void FindPathStop() { stop = true; } // from a debug handler

private:
    struct ComparePFNode {
        bool operator()(const PathFinderNode& a, const PathFinderNode& b) const { return a.F < b.F; }
    };

    bool Search(Point start, Point end);
    void Expand(const PathFinderNode& parent, Point start, Point end);
    int StepCost(const PathFinderNode& parent, Point step) const;
    int Estimate(Point cell, Point end) const;
    void KeepOnlyPath();
    void Report(bool isWanted, const PathFinderNode& node, PathFinderNodeType type) const;

    const PathGrid& grid;
    int diagonalCost = 14;
    bool stop = false;
    bool stopped = true;
    PriorityQueueB<PathFinderNode, ComparePFNode> open;
    std::vector<PathFinderNode> closed;
    std::vector<int> costToBeat; // of each cell, so that neither list is searched in vain
};

} // namespace inn
