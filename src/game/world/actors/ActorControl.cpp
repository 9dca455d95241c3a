#include "world/actors/ActorControl.h"

#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/world/HeroActorSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/templates/Template.h"
#include "foundation/log/LoggerYelt.h"
#include "world/actors/HeroActor.h"
#include "world/props/PropActor.h"

#include <stdexcept>

namespace inn {

BINDABLE(ActorControl, Component);

namespace {

// None, without a word, where there is no such template.
std::shared_ptr<const Template> LoadSet(std::string_view folder, std::string_view name) {
    const std::string path = Format("{0}{1}/{2}", folder, name, ClientConstants::CharacterPrefabSetName);
    return Files().Has<Template>(path) ? Files().Load<Template>(path) : nullptr;
}

} // namespace

Routine ActorControl::CreateActor(std::string actorName, std::shared_ptr<ActorContainer> container) {
    const HeroActorSpec* const spec = Specs().HeroActorSpec->FindByName(actorName);
    if (!spec) {
        LoggerYelt::Error("액터 생성 중. 히어로 액터 스펙에 " + actorName + "이 없습니다. 데이터 오류");
        co_return;
    }
    const auto model = LoadSet(ClientConstants::CharacterActorPrefabLocation, spec->PrefabName);
    if (!model)
        throw std::runtime_error(Format("No such hero actor in assetbundle[{0}]", spec->PrefabName));

    // The wait comes first, so that a routine which ends meanwhile leaves no actor behind.
    co_await NextFrame();
    const Ref<HeroActor> actor = Instantiate<HeroActor>(model->Path);
    actor->SetPosition(ClientConstants::CameraInvisiblePosition);
    actor->HeroActorSpec = spec;
    container->Actor = actor;
}

Ref<PropActor> ActorControl::CreateProp(std::string_view propName) {
    const auto model = FindPropActorResource(propName);
    return model ? Instantiate<PropActor>(model->Path) : nullptr;
}

std::shared_ptr<const Template> ActorControl::FindPropActorResource(std::string_view propName) {
    if (const auto known = propActorModelsMap.find(propName); known != propActorModelsMap.end())
        return known->second;
    try {
        const auto model = LoadSet(ClientConstants::PropModelLoadPath, propName);
        propActorModelsMap.emplace(propName, model);
        return model;
    } catch (const std::exception&) {
        LoggerYelt::Error("Failed to load ActorResource : {0}", propName);
        return nullptr;
    }
}

} // namespace inn
