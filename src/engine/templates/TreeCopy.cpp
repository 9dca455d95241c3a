/*
 * Copies a tree in two passes. CopyObject first makes the objects and components with their plain
 * fields and events, and lists each original with its copy. Then Of goes through that list to set
 * the references, which may point anywhere in the tree and so need every counterpart to exist. An
 * original's copyPlace is its index in the list, which makes finding a counterpart a single look
 * instead of a search.
 */
#include "engine/templates/TreeCopy.h"

#include "engine/binding/FieldType.h"

namespace engine {

std::unique_ptr<Object> TreeCopy::Of(const Object& original) {
    TreeCopy work;
    auto copy = work.CopyObject(original, nullptr);
    // The index fits both sides because CopyObject puts components on in the original's order.
    // OnCopy finds its own component's references set, but those of components later in the list
    // are still to come.
    for (const auto& [from, to] : work.copies)
        for (std::size_t i = 0; i < from->components.size(); ++i) {
            work.CopyReferences(*from->components[i], *to->components[i]);
            to->components[i]->OnCopy(*from->components[i]);
        }
    return copy;
}

std::vector<std::unique_ptr<Object>> TreeCopy::ChildrenOf(std::unique_ptr<Object> tree) {
    std::vector<std::unique_ptr<Object>> children;
    // The list is emptied first, so the parent, which ends with this call, no longer holds the
    // children handed out.
    for (Object* const child : std::exchange(tree->children, {})) {
        child->parent = nullptr;
        children.emplace_back(child);
    }
    return children;
}

std::unique_ptr<Object> TreeCopy::CopyObject(const Object& original, Object* parent) {
    std::unique_ptr<Object> copy(new Object(original.name));
    copy->parent = parent;
    copy->selfActive = original.selfActive;
    copy->layer = original.layer;
    copy->localPosition = original.localPosition;
    copy->localRotation = original.localRotation;
    copy->localScale = original.localScale;
    // Taken before the entry is added, so it is the index that the entry will have.
    original.copyPlace = static_cast<std::uint32_t>(copies.size());
    copies.emplace_back(&original, copy.get());

    copy->components.reserve(original.components.size());
    for (const auto& component : original.components)
        CopyComponent(*component, *copy);
    copy->children.reserve(original.children.size());
    for (const Object* const child : original.children)
        copy->children.push_back(CopyObject(*child, copy.get()).release());
    return copy;
}

void TreeCopy::CopyComponent(const Component& original, Object& object) {
    Component& copy = object.Put(original.Class());
    copy.enabled = original.enabled;
    // Fields with neither Copy nor Event are left for CopyReferences.
    for (const BindableField& field : original.Class().Fields()) {
        if (field.Type->Copy)
            field.Type->Copy(field.In(copy), field.In(original));
        else if (field.Type->Event)
            field.Type->Event->Copy(field.In(copy), field.In(original), copy);
    }
}

void TreeCopy::CopyReferences(const Component& original, Component& copy) {
    for (const BindableField& field : original.Class().Fields()) {
        const ReferenceAccess* const access = field.Type->References;
        if (!access)
            continue;
        targets.clear();
        // Null targets are passed on as null, so a list keeps its length and order.
        for (std::size_t i = 0, count = access->Count(field.In(original)); i < count; ++i)
            targets.push_back(CopyOf(access->At(field.In(original), i), access->IsOfObjects));
        access->Set(field.In(copy), targets);
    }
}

// The counterpart of what lies inside the tree; anything else is shared.
Tracked* TreeCopy::CopyOf(Tracked* target, bool isObject) const {
    if (!target)
        return nullptr;
    const auto counterpart = [this](const Object& object) -> Object* {
        // The number may be left over from the copying of another tree, so it counts only if the
        // entry at that index names this very object.
        const auto place = object.copyPlace;
        return place < copies.size() && copies[place].first == &object ? copies[place].second : nullptr;
    };
    if (isObject) {
        Object* const copy = counterpart(*static_cast<Object*>(target));
        return copy ? copy : target;
    }
    const Component& component = *static_cast<Component*>(target);
    Object* const copy = counterpart(*component.owner);
    if (!copy)
        return target;
    // A component is found by its position among its siblings. The loop needs no end test, because
    // a component is in its owner's list.
    const auto& siblings = component.owner->components;
    std::size_t place = 0;
    while (siblings[place].get() != &component)
        ++place;
    return copy->components[place].get();
}

} // namespace engine
