/*
 * Turns the drawn rows of a floor into cells and answers questions about world positions: which
 * cell a point lies in, whether it can be walked on, and by which waypoints to cross. Init fills
 * three views of the same cells, namely their types, the walkable flags for the path finder and
 * the list of free cells, and has to run before the others are asked. Positions are reckoned from
 * the owner's place at each call, so a moved level needs no new grid.
 */
#include "world/scene/LevelActorPropMatrix.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "engine/world/Prop.h"
#include "foundation/log/DebugQuorv.h"
#include "world/movement/PathFinderManager.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace inn {

BINDABLE(LevelActorPropMatrix, Component);

void LevelActorPropMatrix::Init(const std::vector<std::string>& rows, float width) {
    const int height = static_cast<int>(rows.size());
    const int columns = height == 0 ? 0 : static_cast<int>(rows[0].size());
    // Checked before a member is touched, so a throw leaves an earlier grid as it was.
    if (columns == 0 ||
        std::ranges::any_of(rows, [&](const auto& row) { return std::ssize(row) != columns; }))
        throw std::runtime_error("The rows of the walk grid of " + Owner().Name() + " make no rectangle.");

    widthReal = width;
    unitSize = width / static_cast<float>(columns);
    diagonalSize = std::sqrt(2 * unitSize * unitSize);
    matrix.clear();
    emptyUnits.clear();
    gridMatrix = {columns, height, {}};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < columns; ++x) {
            // The rows come with the back wall first, while y counts from the front: of four rows,
            // y = 0 reads rows[3].
            const char sign = rows[height - 1 - y][x];
            // A sign other than these two counts as free, whatever it is.
            const auto type = sign == '#' || sign == '.' ? PropColorType{sign} : PropColorType::PROP_FREE;
            matrix.push_back(type);
            gridMatrix.Cells.push_back(type != PropColorType::PROP);
            if (type == PropColorType::PROP_FREE)
                emptyUnits.push_back({x, y});
        }
}

// --- Cells and positions

Vec3 LevelActorPropMatrix::Corner() const { return Owner().Position() - Vec3(widthReal / 2, 0, 0); }

Point LevelActorPropMatrix::RealPositionToUnitIndex(Vec3 pos) const {
    const Vec3 cells = (pos - Corner()) / unitSize;
    // The cast cuts toward zero, so a point less than one cell outside the corner also lands in
    // index 0. IsValidPosition refuses index 0, which keeps such points out.
    return {static_cast<int>(cells.x), static_cast<int>(cells.z)};
}

Vec3 LevelActorPropMatrix::UnitIndexToRealPosition(Point index, float y) const {
    const Vec3 corner = Corner();
    return {corner.x + unitSize * static_cast<float>(index.X) + unitSize / 2, y,
            corner.z + unitSize * static_cast<float>(index.Y) + unitSize / 2};
}

Vec3 LevelActorPropMatrix::GetUnitCenterPosition(Vec3 pos) const {
    return UnitIndexToRealPosition(RealPositionToUnitIndex(pos), pos.y);
}

bool LevelActorPropMatrix::IsValidPosition(Point index) const {
    // Contains has to come before TypeOf, which reads the matrix at that index.
    return index.X >= 1 && index.Y >= 1 && gridMatrix.Contains(index) && TypeOf(index) != PropColorType::PROP;
}

Vec3 LevelActorPropMatrix::TowardInsideWall(Vec3 oriPos, Vec3 tarPos) const {
    const Point target = RealPositionToUnitIndex(tarPos), origin = RealPositionToUnitIndex(oriPos);
    const int dx = target.X - origin.X, dy = target.Y - origin.Y;
    const int steps = std::max(std::abs(dx), std::abs(dy));
    for (int step = 0; step <= steps; ++step) {
        const auto back = [&](int from, int way) {
            // The longer axis sets the number of steps. From (2, 2) to (8, 5) there are 6, and
            // step 2 gives 8 - 2 = 6 and 5 - 1 = 4. Step 0 is kept apart because both points may
            // share a cell, where steps is 0 and cannot be divided by.
            return step == 0 ? from : static_cast<int>(from - static_cast<double>(step) * way / steps);
        };
        if (const Point cell{back(target.X, dx), back(target.Y, dy)}; IsValidPosition(cell))
            return UnitIndexToRealPosition(cell, tarPos.y);
    }
    return oriPos;
}

Point LevelActorPropMatrix::GetRandomPropFreeUnit() const {
    if (emptyUnits.empty()) {
        DebugQuorv::LogError("The walk grid of " + Owner().Name() + " has no free cell.");
        throw std::out_of_range("A free cell was asked for where none is.");
    }
    const auto index =
        static_cast<std::size_t>(LooseRandom().Value() * static_cast<float>(emptyUnits.size()));
    // The cap keeps the index in range should the product reach the size of the list.
    return emptyUnits[std::min(index, emptyUnits.size() - 1)];
}

// --- Ways

PathTicket LevelActorPropMatrix::FindPath(std::vector<Vec3>& stack, Vec3 curPos, Vec3 tarPos,
                                          PathTicket ticket) {
    const Point from = RealPositionToUnitIndex(curPos), to = RealPositionToUnitIndex(tarPos);
    // An invalid end, or two free cells, means a straight walk without a search or a ticket.
    if (!IsValidPosition(from) || !IsValidPosition(to) ||
        (TypeOf(from) == PropColorType::PROP_FREE && TypeOf(to) == PropColorType::PROP_FREE)) {
        stack.push_back(tarPos);
        return {};
    }
    PathFinderManager& searches = *SceneObjects().PathFinderManager;
    // A pending ticket goes back before the stack is touched; the caller asks again with it.
    if (const PathTicket pending = searches.CheckAvailability(ticket))
        return pending;
    const auto* const path = pathFinder.FindPath(from, to);
    searches.EndCalc();

    stack.push_back(tarPos);
    // Pushed from the end to the start, as the next waypoint belongs at the back. Of a path of
    // five cells, 3, 2 and 1 are pushed: cell 0 is where the walk begins, and the exact target
    // stands in for cell 4.
    if (path)
        for (auto index = std::ssize(*path) - 2; index > 0; --index)
            stack.push_back(UnitIndexToRealPosition((*path)[index].Cell(), curPos.y));
    return {};
}

void LevelActorPropMatrix::PrintMatrix__DEBUG() {
    if (std::exchange(printed, true))
        return;
    Object& cubes = Object::Make("DEBUG_CUBES", Owner());
    for (int y = 0; y < gridMatrix.Height; ++y)
        for (int x = 0; x < gridMatrix.Width; ++x) {
            Object& cell = Object::Make("Cell", cubes);
            cell.SetPosition(UnitIndexToRealPosition({x, y}, Owner().Position().y + 0.05f));
            Prop& tile = cell.Add<Prop>();
            tile.Way = PropWay::Lying;
            // Slightly smaller than the cell, so that a gap shows between neighbours.
            tile.Height = unitSize - 0.05f;
            tile.Tint = TypeOf({x, y}) == PropColorType::PROP    ? Colour{0, 0, 0, 1}
                        : TypeOf({x, y}) == PropColorType::EMPTY ? Colour{1, 1, 1, 1}
                                                                 : Colour{1, 0, 0, 1};
        }
}

} // namespace inn
