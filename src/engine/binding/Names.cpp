/*
 * Finds objects, or their components of a wanted class, by a name or slash-separated path,
 * searching ever wider scopes around a starting object.
 */
#include "engine/binding/Names.h"

#include "engine/core/Component.h"

namespace engine {

namespace {

void FindBelow(const Object& tree, std::string_view name, const ComponentClass* wanted,
               std::vector<Tracked*>& found) {
    // For "Panel/Title", each object named Panel has the trees of its children searched for
    // "Title", so a slash means somewhere below, not directly below.
    const auto slash = name.find('/');
    tree.Visit(Search::All, [&](Object& object) {
        if (object.Name() != name.substr(0, slash))
            return false;
        if (slash == name.npos) {
            if (Tracked* const part = PartOf(object, wanted))
                found.push_back(part);
        } else {
            for (const Object* const child : object.Children())
                FindBelow(*child, name.substr(slash + 1), wanted, found);
        }
        return false;
    });
}

} // namespace

Tracked* PartOf(const Object& object, const ComponentClass* wanted) {
    if (!wanted)
        return const_cast<Object*>(&object);
    for (const auto& component : object.Components())
        if (component->Class().IsA(*wanted))
            return component.get();
    return nullptr;
}

std::vector<Tracked*> FindNamed(const Object& from, std::string_view name, const ComponentClass* wanted) {
    std::vector<Tracked*> found;
    // Stops at the first scope with a match, so near objects hide distant ones of the same name.
    // One that lacks the wanted component does not count, and the search moves on to the parent.
    for (const Object* scope = &from; scope && found.empty(); scope = scope->Parent().Get())
        FindBelow(*scope, name, wanted, found);
    return found;
}

} // namespace engine
