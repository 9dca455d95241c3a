// Prints the first version of a template for a component class:
//
//     build/play/bin/first_template UiWinPub > content/UI2/Window/WinPub.template.json
//     build/play/bin/first_template UiWinAsk UI2/Parts/Dialog
#include "engine/binding/ComponentClass.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/templates/FirstTemplate.h"

#include <cstdio>
#include <exception>

// Returns 0 when the template is printed, 1 on an exception and 2 when the class is not given.
// Usage and errors go to stderr, because stdout is meant to be redirected into the template file.
int main(int count, char** words) {
    if (count < 2) {
        std::fputs("first_template CLASS [PART]\n", stderr);
        return 2;
    }
    // The engine is made inside the try, so a failure to start it is reported like an unknown
    // class.
    try {
        engine::Engine engine(engine::MakeHeadlessPlatform(), {});
        const engine::ComponentClass* const type = engine::ComponentClass::Find(words[1]);
        if (!type)
            throw std::runtime_error("There is no component class " + std::string(words[1]));
        std::fputs(engine::WriteFirstTemplate(*type, count > 2 ? words[2] : "UI2/Parts/Window").c_str(),
                   stdout);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
