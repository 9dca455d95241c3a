// A scene object: a name, a place in the tree and in space, and the components that make it
// something.
//
// The scene owns every object; a parent takes its children with it. Hold one as Ref<Object>.
// Look-ups give an empty Ref where nothing matches. The look-ups by type need Component.h.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct Argument;
class Component;
class ComponentClass;

enum class Match { Exact, Prefix, Suffix, Part };
enum class Search { ActiveOnly, All };
// What a new parent does to an object's pose. Its local scale stays in every case.
enum class Attach { KeepWorldPose, ZeroPosition, ZeroPositionAndRotation };

class Object final : public Tracked {
public:
    // An empty, active object at the top of the running scene, or below a parent at its origin.
    static Object& Make(std::string_view name, Ref<Object> parent = {});
    ~Object() override;

    const std::string& Name() const { return name; }
    void SetName(std::string_view newName) { name = newName; }
    int Layer() const { return layer; }
    void SetLayer(int newLayer) { layer = newLayer; }
    void SetLayerOfTree(int layer);

    // --- Activity: an object is alive in the scene while it and all its parents are active.
    bool IsSelfActive() const { return selfActive; }
    bool IsActive() const { return active; }
    void SetActive(bool active);

    // --- Destroying. By default at the end of the frame: until then the object is usable.
    void Destroy();
    // Its code may still be running: its memory stays until the end of the frame.
    void DestroyNow();
    void DestroyAfter(float seconds);    // of scaled time
    bool IsMarkedForDestruction() const; // itself or a parent
    // Kept when another scene is loaded. Only for objects without a parent.
    void KeepAcrossScenes();

    // --- Tree
    Ref<Object> Parent() const { return parent; }
    std::span<Object* const> Children() const { return children; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetParent(Ref<Object> parent, Attach attach = Attach::KeepWorldPose);
    bool IsInside(const Object& ancestor) const; // or is it
    // Itself first, then its descendants depth first.
    Ref<Object> Find(std::string_view name, Match match = Match::Exact, Search search = Search::All) const;
    std::vector<Ref<Object>> FindAll(std::string_view name, Match match = Match::Exact,
                                     Search search = Search::All) const;
    // Calls visit(object) in the same order until it answers true, and says whether it did. It must
    // not change the tree.
    template <class Visitor> bool Visit(Search search, const Visitor& visit) const;

    // --- Components
    template <class T> T& Add();
    Component& Add(const ComponentClass& type);
    template <class T> Ref<T> Get() const;                                             // on this object
    template <class T> Ref<T> GetInChildren(Search search = Search::ActiveOnly) const; // itself first
    template <class T> Ref<T> GetInParents() const;                                    // itself first
    template <class T> std::vector<Ref<T>> GetAllInChildren(Search search = Search::ActiveOnly) const;
    std::span<const std::unique_ptr<Component>> Components() const { return components; }

    // --- Pose. A world position that was set reads back bit for bit until a parent moves.
    Vec3 Position() const { return known & Place ? worldPosition : LearnPosition(); }
    void SetPosition(Vec3 world);
    Vec3 LocalPosition() const { return localPosition; }
    void SetLocalPosition(Vec3 local) {
        if (localPosition == local)
            return;
        localPosition = local;
        if (known & Place)
            Forget(Place);
    }
    Quat Rotation() const;
    void SetRotation(Quat world);
    Quat LocalRotation() const { return localRotation; }
    void SetLocalRotation(Quat local);
    Vec3 EulerAngles() const; // each 0 up to 360
    void SetEulerAngles(Vec3 degrees);
    Vec3 LocalEulerAngles() const;
    void SetLocalEulerAngles(Vec3 degrees);
    Vec3 LocalScale() const { return localScale; }
    void SetLocalScale(Vec3 scale);
    Vec3 WorldScale() const;
    Vec3 Forward() const;
    void LookAt(Vec3 point);
    Vec3 ToWorld(Vec3 localPoint) const;
    Vec3 ToLocal(Vec3 worldPoint) const;

    // Calls an operation by its name on every component that has it; false where none has. An error
    // in one is reported and does not keep the others from being called.
    bool Send(std::string_view operation);
    bool Send(std::string_view operation, std::string_view argument);
    bool Send(std::string_view operation, const Argument& argument);

private:
    friend class Scene;
    friend class TreeBuilder;
    friend class TreeCopy;

    explicit Object(std::string_view name);

    Component& Put(const ComponentClass& type); // without a word to anyone
    void RefuseWhileEnding() const;

    // The parts of the world pose that are up to date. Whatever is known of a child is known of its
    // parent, so that forgetting stops early.
    enum Knowledge : std::uint8_t { Place = 1, Turn = 2 };
    Vec3 LearnPosition() const;
    void LearnTurn() const;
    void Forget(std::uint8_t parts);
    void ForgetTurn(); // its own; a place in the world does not change with it

    // What moves in every frame stands together.
    Vec3 localPosition{0, 0, 0};
    mutable std::uint8_t known = 0;
    bool selfActive = true;
    bool active = false; // itself, all its parents, and in the scene
    bool marked = false;
    bool ending = false; // its last hooks are running
    bool kept = false;
    int layer = 0;
    Object* parent = nullptr;
    std::vector<Object*> children; // owned
    mutable Vec3 worldPosition{0, 0, 0};

    Quat localRotation{1, 0, 0, 0};
    Vec3 localScale{1, 1, 1};
    mutable Quat worldRotation{1, 0, 0, 0};
    mutable Mat3 worldAxes{1}; // rotation and scale

    std::string name;
    std::vector<std::unique_ptr<Component>> components;
    mutable std::uint32_t copyPlace = 0; // see TreeCopy.cpp
};

template <class Visitor> bool Object::Visit(Search search, const Visitor& visit) const {
    if (search == Search::ActiveOnly && !active)
        return false;
    if (visit(const_cast<Object&>(*this)))
        return true;
    for (const Object* const child : children)
        if (child->Visit(search, visit))
            return true;
    return false;
}

} // namespace engine
