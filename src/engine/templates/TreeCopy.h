// Copies a tree of objects with the bindable fields as they stand, outside every scene. References
// inside the tree point into the copy.
#pragma once

#include "engine/core/Component.h"

#include <memory>
#include <utility>
#include <vector>

namespace engine {

class TreeCopy {
public:
    static std::unique_ptr<Object> Of(const Object& original);
    // Takes a tree's children apart from their parent, which ends.
    static std::vector<std::unique_ptr<Object>> ChildrenOf(std::unique_ptr<Object> tree);

private:
    std::unique_ptr<Object> CopyObject(const Object& original, Object* parent);
    void CopyComponent(const Component& original, Object& object);
    void CopyReferences(const Component& original, Component& copy);
    Tracked* CopyOf(Tracked* target, bool isObject) const;

    std::vector<std::pair<const Object*, Object*>> copies; // each original knows its place here
    std::vector<Tracked*> targets;
};

} // namespace engine
