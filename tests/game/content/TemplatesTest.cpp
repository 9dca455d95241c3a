// Looks through all templates of the game, with every component class there is.
#include "data/SpecOrder.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/templates/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Theme.h"
#include "tests/support/EngineFixture.h"

namespace engine {

class TemplatesOfTheGame : public EngineFixture {
protected:
    // A font that the theme does not have is the one for "Text".
    static bool HasFont(const std::string& name) {
        const auto theme = CurrentTheme();
        return name == "Text" || &theme->FontOf(name) != &theme->FontOf("Text");
    }
};

// Whatever is wrong with a template is reported while it loads, and so fails the test.
TEST_F(TemplatesOfTheGame, HaveNoMistakes) {
    inn::SpecManagers specs;
    CreateSpecManagers(specs, inn::SpecStep::BeforeDownload);
    for (const std::string& path : Template::All(Files())) {
        const auto loaded = Files().Load<Template>(path);
        if (!loaded)
            continue;
        loaded->Tree().Visit(Search::All, [&](Object& object) {
            const Ref<Sprite> sprite = object.Get<Sprite>();
            EXPECT_TRUE(!sprite || sprite->Name.empty() || sprite->NaturalSize() != Vec2(0))
                << path << ": " << object.Name() << " shows " << sprite->Name << ", which nothing stands for";
            const Ref<Label> label = object.Get<Label>();
            EXPECT_TRUE(!label || HasFont(label->Font))
                << path << ": " << object.Name() << " is written in " << label->Font << ", an unknown font";
            if (label && !label->Caption().empty())
                EXPECT_NO_THROW(
                    specs.ConstStringDataSpecManager->GetValue(label->Caption(), inn::LanguageType::English))
                    << path << ": " << object.Name() << " has the unknown caption " << label->Text;
            return false;
        });
    }
}

} // namespace engine
