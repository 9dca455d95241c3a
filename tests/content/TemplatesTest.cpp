// Looks through all templates of the game, with every component class there is.
#include "engine/templates/Template.h"
#include "engine/ui/Sprite.h"
#include "tests/stage/Stage.h"

namespace engine {

class TemplatesOfTheGame : public Stage {};

// Whatever is wrong with a template is reported while it loads, and so fails the test.
TEST_F(TemplatesOfTheGame, HaveNoMistakes) {
    for (const std::string& path : Template::All(Files())) {
        const auto loaded = Files().Load<Template>(path);
        if (!loaded)
            continue;
        loaded->Tree().Visit(Search::All, [&](Object& object) {
            const Ref<Sprite> sprite = object.Get<Sprite>();
            EXPECT_TRUE(!sprite || sprite->Name.empty() || sprite->NaturalSize() != Vec2(0))
                << path << ": " << object.Name() << " shows " << sprite->Name << ", which nothing stands for";
            return false;
        });
    }
}

} // namespace engine
