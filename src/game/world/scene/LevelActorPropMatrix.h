// A level's walk grid: square cells over its floor, as wide as the level's row says and from the level's
// object backwards. The level's FloorPlan draws it as seen from above, with the back wall first:
//
//     "Rows": ["######",      # blocked
//              "#.##.#",      . can be walked on
//              "#oooo#",      o and is free: actors appear there, and go from one such cell straight to
//              "######"]        another, so together they must have no hollows
//
// It moves with its level. Heights are no part of it.
#pragma once

#include "engine/core/Component.h"
#include "world/movement/PathFinder.h"
#include "world/movement/PathFinderTicket.h"

#include <string>

namespace inn {

enum class PropColorType : char { PROP = '#', EMPTY = '.', PROP_FREE = 'o' };

class LevelActorPropMatrix : public Component {
public:
    // For a level of that width, whenever it is placed. Throws for rows that make no grid.
    void Init(const std::vector<std::string>& rows, float width);

    float unitSize = 0;     // a cell's side
    float diagonalSize = 0; // and diagonal
    PathGrid gridMatrix;
    PathFinder pathFinder{&gridMatrix};
    PropColorType TypeOf(Point index) const { return matrix[gridMatrix.IndexOf(index)]; }

    Point RealPositionToUnitIndex(Vec3 pos) const;
    Vec3 UnitIndexToRealPosition(Point index, float y) const; // its centre
    Vec3 GetUnitCenterPosition(Vec3 pos) const;
    // Can be walked on. The first row and column never count.
    bool IsValidPosition(Point index) const;
    bool IsValidPosition(Vec3 pos) const { return IsValidPosition(RealPositionToUnitIndex(pos)); }
    // The centre of the first valid cell from the target back to the origin, or else the origin.
    Vec3 TowardInsideWall(Vec3 oriPos, Vec3 tarPos) const;
    Point GetRandomPropFreeUnit() const; // throws where none is free

    // Fills an empty stack with waypoints: the next one at its back, the target itself at its front. Where
    // no way is found, the walk goes straight. With a ticket for an answer, nothing was done yet.
    PathTicket FindPath(std::vector<Vec3>& stack, Vec3 curPos, Vec3 tarPos, PathTicket ticket);

    // --- Not used by the game yet
    int matrixWidth() const { return gridMatrix.Width; }
    int matrixHeight() const { return gridMatrix.Height; }
    Point FindNearestEmptyUnit(Point) const { return GetRandomPropFreeUnit(); }
    void PrintMatrix__DEBUG(); // shows the cells on the floor

private:
    Vec3 Corner() const; // of cell (0, 0)

    float widthReal = 0;
    std::vector<PropColorType> matrix;
    std::vector<Point> emptyUnits; // the free ones
    bool printed = false;
};

} // namespace inn
