// Level rectangles, for telling what hides what.
#pragma once

#include "engine/core/Math.h"

#include <glm/common.hpp>

#include <vector>

namespace engine {

inline bool IsEmpty(const Rect& rect) { return rect.Min.x >= rect.Max.x || rect.Min.y >= rect.Max.y; }

inline Rect Overlap(const Rect& a, const Rect& b) {
    const Vec2 low = glm::max(a.Min, b.Min);
    return {low, glm::max(low, glm::min(a.Max, b.Max))};
}

// What is left of an area, given as rectangles that do not overlap, in the same form.
inline std::vector<Rect> Without(const std::vector<Rect>& area, const Rect& hole) {
    std::vector<Rect> left;
    for (const Rect& whole : area) {
        const Rect gone = Overlap(whole, hole);
        if (IsEmpty(gone)) {
            left.push_back(whole);
            continue;
        }
        for (const Rect& part :
             {Rect{whole.Min, {whole.Max.x, gone.Min.y}}, Rect{{whole.Min.x, gone.Max.y}, whole.Max},
              Rect{{whole.Min.x, gone.Min.y}, {gone.Min.x, gone.Max.y}},
              Rect{{gone.Max.x, gone.Min.y}, {whole.Max.x, gone.Max.y}}})
            if (!IsEmpty(part))
                left.push_back(part);
    }
    return left;
}

} // namespace engine
