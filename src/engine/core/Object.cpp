/*
 * Manages an object's place in the tree, its activity, its end and its components. Changes that
 * concern the scene as a whole are passed to the running Scene, which also supplies the list of
 * siblings that reordering and reparenting edit. Tree changes first check that no object from here
 * up to the root is ending, since its last hooks would miss the newcomer.
 */
#include "engine/core/Object.h"

#include "engine/core/Component.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Scene.h"
#include "engine/core/Time.h"

#include <algorithm>
#include <stdexcept>

namespace engine {

namespace {

Scene& TheScene() { return Engine::Current().Scene(); }

// An empty wanted text matches every name, except under Exact, where it matches only an empty
// name.
bool Matches(std::string_view name, std::string_view wanted, Match match) {
    switch (match) {
    case Match::Exact: return name == wanted;
    case Match::Prefix: return name.starts_with(wanted);
    case Match::Suffix: return name.ends_with(wanted);
    case Match::Part: return name.find(wanted) != name.npos;
    }
    return false;
}

} // namespace

Object& Object::Make(std::string_view name, Ref<Object> parent) {
    // A lost parent is refused; taken as no parent, it would put the object at the top unnoticed.
    if (parent.IsLost())
        ThrowEmptyRef("Object");
    return TheScene().Enter(std::unique_ptr<Object>(new Object(name)), parent.Get());
}

Object::Object(std::string_view name) : name(name) {}

// Children are owned through plain pointers, and each deletes its own in turn, so the whole tree
// below goes. The parent's list is not touched here.
Object::~Object() {
    for (Object* const child : children)
        delete child;
}

void Object::SetLayerOfTree(int newLayer) {
    // Answering false keeps the visit going, so inactive descendants are reached too.
    Visit(Search::All, [newLayer](Object& object) {
        object.layer = newLayer;
        return false;
    });
}

void Object::SetActive(bool on) {
    selfActive = on;
    TheScene().ApplyActivity(*this);
}

void Object::Destroy() { TheScene().Mark(*this); }

void Object::DestroyNow() { TheScene().Destroy(*this); }

void Object::DestroyAfter(float seconds) {
    // The moment is fixed now: called at 10 with 2.5 seconds, it is 12.5.
    TheScene().MarkAfter(*this, Engine::Current().Time().Now() + seconds);
}

bool Object::IsMarkedForDestruction() const { return marked || (parent && parent->IsMarkedForDestruction()); }

void Object::KeepAcrossScenes() {
    if (parent)
        throw std::logic_error(name + " has a parent and cannot be kept across scenes");
    kept = true;
}

int Object::SiblingIndex() const {
    const auto siblings = parent ? parent->Children() : TheScene().Roots();
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Object::SetSiblingIndex(int index) {
    auto& siblings = TheScene().SiblingsOf(*this);
    const auto from = siblings.begin() + SiblingIndex();
    // Out of range indices go to the nearest end: -1 becomes 0.
    const auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
    // The siblings between shift by one and keep their order. In A B C D, moving A to 2 gives B C
    // A D, and moving D to 1 gives A D B C.
    if (from < to)
        std::rotate(from, from + 1, to + 1);
    else
        std::rotate(to, from, from + 1);
}

void Object::SetParent(Ref<Object> newParent, Attach attach) {
    if (newParent.IsLost())
        ThrowEmptyRef("Object");
    Object* const target = newParent.Get();
    // All checks come before the first change, so a refused move leaves the tree as it was.
    RefuseWhileEnding();
    if (target) {
        target->RefuseWhileEnding();
        // IsInside counts the object itself, so it cannot become its own parent either. A loop
        // would make every walk up the parents endless.
        if (target->IsInside(*this))
            throw std::logic_error(name + " cannot be placed below itself");
    }

    // Read before the parent changes; afterwards the world pose would be worked out from the new
    // parent.
    const Vec3 position = Position();
    const Quat rotation = Rotation();
    if (target != parent) {
        // SiblingsOf goes by the current parent, so the object must leave the old list before
        // parent changes and join the new one after.
        std::erase(TheScene().SiblingsOf(*this), this);
        parent = target;
        TheScene().SiblingsOf(*this).push_back(this);
        // Only objects without a parent may be kept, and a move to the top clears the flag too.
        kept = false;
        Forget(Place | Turn);
    }
    if (attach == Attach::KeepWorldPose) {
        SetRotation(rotation);
        SetPosition(position);
    } else {
        SetLocalPosition({0, 0, 0});
        if (attach == Attach::ZeroPositionAndRotation)
            SetLocalRotation({1, 0, 0, 0});
    }
    // The new parent may be inactive where the old one was active, or the other way round.
    TheScene().ApplyActivity(*this);
}

bool Object::IsInside(const Object& ancestor) const {
    for (const Object* object = this; object; object = object->parent)
        if (object == &ancestor)
            return true;
    return false;
}

Ref<Object> Object::Find(std::string_view wanted, Match match, Search search) const {
    Ref<Object> found;
    Visit(search, [&](Object& object) {
        if (!Matches(object.name, wanted, match))
            return false;
        // The first match in visiting order wins, and true ends the visit.
        found = object;
        return true;
    });
    return found;
}

std::vector<Ref<Object>> Object::FindAll(std::string_view wanted, Match match, Search search) const {
    std::vector<Ref<Object>> all;
    Visit(search, [&](Object& object) {
        if (Matches(object.name, wanted, match))
            all.emplace_back(object);
        return false;
    });
    return all;
}

Component& Object::Add(const ComponentClass& type) {
    RefuseWhileEnding();
    // Put only attaches the component and sets its fields; the scene learns of it through Enter,
    // once owner, type and order are in place.
    Component& component = Put(type);
    TheScene().Enter(component);
    return component;
}

Component& Object::Put(const ComponentClass& type) {
    static std::int64_t lastCreated = 0;
    Component& component = *components.emplace_back(type.Make());
    component.owner = this;
    component.type = &type;
    // The update place fills the bits from 48 up and the running count those below, so place
    // decides first and age second. Place 1 made seventh gives 2^48 + 7, behind place 0 made
    // 900th, which gives 900.
    component.order = (static_cast<std::int64_t>(type.UpdatePlace()) << 48) + ++lastCreated;
    return component;
}

bool Object::Send(std::string_view operation) { return Send(operation, Argument()); }

bool Object::Send(std::string_view operation, std::string_view argument) {
    return Send(operation, Argument(argument));
}

bool Object::Send(std::string_view operation, const Argument& argument) {
    bool isKnown = false;
    // Growth would invalidate an iterator, while an index stays good. The size is read anew each
    // round, so added components get the call as well.
    for (std::size_t i = 0; i < components.size(); ++i) { // an operation may add components
        const Operation* const found = components[i]->Class().FindOperation(operation);
        if (!found)
            continue;
        // Set before the call, so an operation that throws still counts as known.
        isKnown = true;
        try {
            found->Call(*components[i], argument);
        } catch (...) {
            ReportCurrentException(std::string(operation) + " of " + name);
        }
    }
    return isKnown;
}

// What joined a tree after its last hooks began would never hear of its end.
void Object::RefuseWhileEnding() const {
    for (const Object* object = this; object; object = object->parent)
        if (object->ending)
            throw std::logic_error(object->name + " is being destroyed: its tree cannot change any more");
}

} // namespace engine
