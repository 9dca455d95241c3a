/*
 * Carries trees of objects from their entry into the scene, through the passes of each frame, to
 * their end. Activity flags change first and hooks follow. Newly enabled components with update
 * hooks queue up until the next pass starts them and sorts them into its lists. An end has three
 * stages: marking stops routines, destroying runs the last hooks and empties the Refs, freeing
 * releases the memory. The methods that collect components share one vector as a stack: each works
 * above the size it found and cuts back to it, so hooks may nest such calls.
 */
#include "engine/core/Scene.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Routines.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace engine {

namespace {

void ReportHook(const Component& component, const char* hook) {
    ReportCurrentException(std::string(component.Class().Name()) + "." + hook + " of " +
                           component.Owner().Name());
}

// An exception stops here, so a failing hook does not cost the remaining components their turn.
template <auto Hook, class... Args> void Call(Component& component, const char* name, Args... args) {
    try {
        (component.*Hook)(args...);
    } catch (...) {
        ReportHook(component, name);
    }
}

bool IsGone(const Component* component) { return !component->LifeOf(); }

} // namespace

Scene::~Scene() {
    for (Object* const root : roots)
        delete root;
}

// --- Coming to life

Object& Scene::Enter(std::unique_ptr<Object> tree, Object* parent) {
    // Asked while the tree still belongs to its unique_ptr: an exception at this point frees it
    // and leaves the scene unchanged.
    if (parent)
        parent->RefuseWhileEnding();
    Object& object = *tree;
    object.parent = parent;
    SiblingsOf(object).push_back(tree.release());
    ApplyActivity(object);
    return object;
}

void Scene::Enter(std::vector<std::unique_ptr<Object>> trees) {
    const auto first = touched.size();
    for (auto& tree : trees) {
        Object& object = *roots.emplace_back(tree.release());
        SetActive(object, object.selfActive);
        Collect(object);
    }
    // Woken only once all trees are in: a create hook in the first already finds the last among
    // the roots, with its flags set.
    Wake(first);
}

void Scene::Enter(Component& component) {
    const auto first = touched.size();
    touched.push_back(&component);
    Wake(first);
}

void Scene::ApplyActivity(Object& object) {
    // An object's own switch is not enough. Under an inactive parent it stays inactive and hears
    // nothing, until the parent's change reaches it through SetActive.
    const bool active = object.selfActive && !object.ending && (!object.parent || object.parent->active);
    if (active == object.active)
        return;
    SetActive(object, active);
    const auto first = touched.size();
    Collect(object);
    if (active)
        Wake(first);
    else
        Sleep(first);
}

// The flags of a whole tree change before the first hook hears of it.
void Scene::SetActive(Object& tree, bool active) {
    // A child that is switched off itself keeps its whole branch as it was.
    tree.active = active;
    for (Object* const child : tree.children)
        if (child->selfActive)
            SetActive(*child, active);
}

void Scene::Collect(Object& tree) {
    for (const auto& component : tree.components)
        touched.push_back(component.get());
    for (Object* const child : tree.children)
        Collect(*child);
}

// Hooks may destroy, deactivate and add whatever they like: nothing is freed while they run, and
// each component is asked again whether its turn still holds.
void Scene::Wake(std::size_t first) {
    const auto last = touched.size();
    for (auto i = first; i < last; ++i) {
        Component& component = *touched[i];
        if (!component.created && component.owner->active) {
            // Set before the call, so that a hook which wakes the same component again does not
            // create it twice.
            component.created = true;
            Call<&Component::OnCreate>(component, "OnCreate");
        }
    }
    // A second loop, so that every create hook of the batch has run before its first enable hook.
    // Entries are read by index because nested calls may move the vector.
    for (auto i = first; i < last; ++i)
        if (touched[i]->created && touched[i]->enabled && touched[i]->owner->active)
            Enable(*touched[i]);
    touched.resize(first);
}

void Scene::Sleep(std::size_t first) {
    // Backwards, so children go to sleep before their parents, and a component's routines end
    // before its disable hook.
    for (auto i = touched.size(); i-- > first;) {
        Engine::Current().Routines().EndOf(*touched[i]);
        Disable(*touched[i]);
    }
    touched.resize(first);
}

void Scene::Enable(Component& component) {
    if (component.running)
        return;
    component.running = true;
    if (component.Class().Hooks().Any())
        arrived.push_back(&component);
    Call<&Component::OnEnable>(component, "OnEnable");
}

void Scene::Disable(Component& component) {
    if (!component.running)
        return;
    component.running = false;
    // Takes effect within a running pass: the component keeps its place in the list but is skipped
    // from now on.
    component.ready = false;
    Call<&Component::OnDisable>(component, "OnDisable");
}

// --- Passes of a frame

void Scene::StartArrived() {
    if (arrived.empty())
        return;
    for (std::size_t i = 0; i < arrived.size(); ++i) { // start hooks bring more to life
        Component& component = *arrived[i];
        // One enabled again after a pause comes through here too, but is not started twice. One
        // disabled before its turn stays unstarted and queues again when enabled.
        if (component.running && !component.started) {
            component.started = true;
            Call<&Component::OnStart>(component, "OnStart");
        }
        // Read after the start hook, which may have disabled its own component.
        component.ready = component.running;
        if (component.ready && !component.listed)
            Enlist(component);
    }
    arrived.clear();
    for (Pass* const pass : {&fixedUpdates, &updates, &afterUpdates})
        pass->Sort();
}

void Scene::Enlist(Component& component) {
    component.listed = true;
    const UpdateHooks& hooks = component.Class().Hooks();
    if (hooks.Fixed)
        fixedUpdates.Components.push_back(&component);
    if (hooks.Frame)
        updates.Components.push_back(&component);
    if (hooks.After)
        afterUpdates.Components.push_back(&component);
}

void Scene::Pass::Sort() {
    const auto byOrder = [](const Component* a, const Component* b) { return a->order < b->order; };
    const auto added = Components.begin() + static_cast<std::ptrdiff_t>(Sorted);
    // Only the new tail is sorted. With 1, 4, 7 in place and 5, 3 added, the tail becomes 3, 5; as
    // 3 is below 7, a merge gives 1, 3, 4, 5, 7. A tail of 8, 9 would simply stay.
    std::sort(added, Components.end(), byOrder);
    // Most of what is new was also created last.
    if (Sorted > 0 && added != Components.end() && byOrder(*added, *(added - 1))) {
        std::vector<Component*> all;
        all.reserve(Components.size());
        std::merge(Components.begin(), added, added, Components.end(), std::back_inserter(all), byOrder);
        Components.swap(all);
    }
    Sorted = Components.size();
}

template <auto Hook> void Scene::Run(Pass& pass, const char* name) {
    StartArrived();
    // Nothing joins or leaves the list while it runs. An error ends only the update that threw it.
    const auto end = pass.Components.data() + pass.Components.size();
    for (auto next = pass.Components.data(); next != end;) {
        try {
            for (; next != end; ++next) {
                // In a crowd they no longer fit the processor's cache, and lie all over the memory.
                if (constexpr int ahead = 8; end - next > ahead)
                    __builtin_prefetch(next[ahead]);
                if ((*next)->ready)
                    ((*next)->*Hook)();
            }
        } catch (...) {
            // Steps past the component that threw; without that, the outer loop would call it
            // again forever.
            ReportHook(**next++, name);
        }
    }
}

void Scene::FixedUpdate() { Run<&Component::OnFixedUpdate>(fixedUpdates, "OnFixedUpdate"); }

void Scene::Update() { Run<&Component::OnUpdate>(updates, "OnUpdate"); }

void Scene::AfterUpdate() { Run<&Component::OnAfterUpdate>(afterUpdates, "OnAfterUpdate"); }

void Scene::Pause(bool paused) {
    const auto first = touched.size();
    for (Object* const root : roots)
        Collect(*root);
    // Inactive components hear of it too, as long as they were created. What hooks add meanwhile
    // does not.
    for (auto i = first, last = touched.size(); i < last; ++i)
        if (touched[i]->created)
            Call<&Component::OnPause>(*touched[i], "OnPause", paused);
    touched.resize(first);
}

// --- Destruction

void Scene::Mark(Object& object) {
    if (object.marked || !object.LifeOf())
        return;
    object.marked = true;
    marked.emplace_back(object);
    // Routines end at once, but flags and hooks stay as they are: the object is still updated
    // until DestroyMarked gets to it.
    const auto first = touched.size();
    Collect(object);
    for (auto i = touched.size(); i-- > first;)
        Engine::Current().Routines().EndOf(*touched[i]);
    touched.resize(first);
}

void Scene::MarkAfter(Object& object, double due) { timed.push_back({object, due}); }

void Scene::DestroyMarked(double now) {
    // An entry due at 12.5 stays when now is 12.4. At 12.5 it is marked, and destroyed by the loop
    // below in the same call.
    std::erase_if(timed, [&](const Timed& entry) {
        Object* const target = entry.Target.Get();
        if (target && entry.Due <= now)
            Mark(*target);
        return !target || entry.Due <= now;
    });
    for (std::size_t i = 0; i < marked.size(); ++i) // last hooks may mark more
        if (Object* const object = marked[i].Get())
            Destroy(*object);
    marked.clear();
}

void Scene::Destroy(Object& object) {
    if (object.ending || !object.LifeOf())
        return;
    // Makes ApplyActivity switch the tree off, and turns back a hook that destroys the same object
    // again.
    object.ending = true;
    ApplyActivity(object);

    const auto first = touched.size();
    Collect(object);
    for (auto i = touched.size(); i-- > first;) {
        Component& component = *touched[i];
        if (component.created) {
            // Cleared first, so that a hook which destroys a child on its own does not bring that
            // child a second last call.
            component.created = false;
            Call<&Component::OnDestroy>(component, "OnDestroy");
        }
    }
    touched.resize(first);

    std::erase(SiblingsOf(object), &object);
    object.parent = nullptr;
    // Only after the last hooks, which can thus still use Refs to the tree. The memory stays until
    // FreeDestroyed.
    EndLives(object);
    destroyed.emplace_back(&object);
}

void Scene::EndLives(Object& tree) {
    for (const auto& component : tree.components)
        component->EndLife();
    for (Object* const child : tree.children)
        EndLives(*child);
    tree.EndLife();
}

void Scene::DestroyAll(bool keptOnesToo) {
    // A copy, since Destroy takes objects out of the roots. Refs, since a hook may destroy another
    // root before its turn.
    std::vector<Ref<Object>> going;
    for (Object* const root : roots)
        if (keptOnesToo || !root->kept)
            going.emplace_back(root);
    for (auto i = going.size(); i-- > 0;)
        if (Object* const object = going[i].Get())
            Destroy(*object);
}

void Scene::FreeDestroyed() {
    if (destroyed.empty())
        return;
    // These lists hold plain pointers, and IsGone reads the component itself, so they are cleared
    // before the memory goes.
    std::erase_if(arrived, IsGone);
    for (Pass* const pass : {&fixedUpdates, &updates, &afterUpdates}) {
        std::erase_if(pass->Components, IsGone);
        // Removal keeps the order, so what remains still counts as sorted.
        pass->Sorted = pass->Components.size();
    }
    // A destructor may destroy more, which waits for the next time.
    const auto freed = std::exchange(destroyed, {});
}

} // namespace engine
