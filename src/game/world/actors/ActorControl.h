// Makes actors from their rows and templates. One lives in the main scene, SceneObjects().ActorController;
// routines that must outlast who asked for an actor run on it.
//
//     const auto made = std::make_shared<ActorContainer>();
//     co_await control.CreateActor(spec.ActorName, made);
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace engine {
class Template;
}

namespace inn {

class HeroActor;
class PropActor;

// Through which a routine hands over the actor that it has made.
struct ActorContainer {
    Ref<HeroActor> Actor;
};

class ActorControl : public Component {
public:
    // A character out of sight, with its row and its clips, but without a record, Init or level. Throws
    // where it has no template; without a row the container stays empty, and the log says why.
    Routine CreateActor(std::string actorName, std::shared_ptr<ActorContainer> container);

    // Without its row and before its Init; none where it has no template.
    Ref<PropActor> CreateProp(std::string_view propName);
    std::shared_ptr<const Template> FindPropActorResource(std::string_view propName);

private:
    std::map<std::string, std::shared_ptr<const Template>, std::less<>>
        propActorModelsMap; // also the missing
};

} // namespace inn
