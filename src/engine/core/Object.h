// A scene object: a name, a place in the tree and in space, and the components that make it
// something.
//
// The scene owns every object; a parent takes its children with it. Hold one as Ref<Object>.
// Look-ups give an empty Ref where nothing matches.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Component;
class ComponentClass;
class Scene;

enum class Match { Exact, Prefix, Suffix, Part };
enum class Search { ActiveOnly, All };
// What a new parent does to an object's pose. Its local scale stays in every case.
enum class Attach { KeepWorldPose, ZeroPosition, ZeroPositionAndRotation };

class Object final : public Tracked {
public:
    // An empty, active object at the top of the running scene, or below a parent at its origin.
    static Object& Make(std::string_view name, Ref<Object> parent = {});

    const std::string& Name() const { return name; }
    void SetName(std::string_view name);
    int Layer() const { return layer; }
    void SetLayer(int layer);
    void SetLayerOfTree(int layer);

    // --- Activity: an object is alive in the scene while it and all its parents are active.
    bool IsSelfActive() const { return selfActive; }
    bool IsActive() const { return active; }
    void SetActive(bool active);

    // --- Destroying. By default at the end of the frame: until then the object is usable.
    void Destroy();
    void DestroyNow();
    void DestroyAfter(float seconds);
    bool IsMarkedForDestruction() const { return marked; }
    // Kept when another scene is loaded. Only for objects without a parent.
    void KeepAcrossScenes();

    // --- Tree
    Ref<Object> Parent() const { return parent; }
    std::span<Object* const> Children() const { return children; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetParent(Ref<Object> parent, Attach attach = Attach::KeepWorldPose);
    bool IsInside(const Object& ancestor) const;
    // Itself first, then its descendants depth first.
    Ref<Object> Find(std::string_view name, Match match = Match::Exact, Search search = Search::All);
    std::vector<Ref<Object>> FindAll(std::string_view name, Match match = Match::Exact, Search search = Search::All);

    // --- Components
    template <class T> T& Add();
    Component& Add(const ComponentClass& type);
    template <class T> Ref<T> Get() const;                                   // on this object
    template <class T> Ref<T> GetInChildren(Search search = Search::ActiveOnly) const; // itself first
    template <class T> Ref<T> GetInParents() const;                          // itself first
    template <class T> std::vector<Ref<T>> GetAllInChildren(Search search = Search::ActiveOnly) const;
    std::span<const std::unique_ptr<Component>> Components() const { return components; }

    // --- Pose. A world position that was set reads back bit for bit until a parent moves.
    Vec3 Position() const;
    void SetPosition(Vec3 world);
    Vec3 LocalPosition() const { return localPosition; }
    void SetLocalPosition(Vec3 local);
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

    // Calls an operation by its name on every component that has it; false where none has.
    bool Send(std::string_view operation);
    bool Send(std::string_view operation, std::string_view argument);

private:
    // The core's own; see Object.cpp.
    std::string name;
    int layer = 0;
    bool selfActive = true;
    bool active = true;
    bool marked = false;
    Ref<Object> parent;
    std::vector<Object*> children;
    std::vector<std::unique_ptr<Component>> components;
    Vec3 localPosition{0, 0, 0};
    Quat localRotation{1, 0, 0, 0};
    Vec3 localScale{1, 1, 1};
};

} // namespace engine
