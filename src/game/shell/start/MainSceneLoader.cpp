#include "shell/start/MainSceneLoader.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/resources/Resources.h"

namespace inn {

BINDABLE(MainSceneLoader, Component);

void MainSceneLoader::OnStart() {
    Files().ReleaseUnused();
    Engine::Current().LoadScene("MainScene");
}

} // namespace inn
