#include "ui/menu/MenuItemAction.h"

#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

// Each feature adds a case for its window.
void OpenFromMenu(MenuItemActionType action) {
    switch (action) {
    default: UiWinSimpleNotification::CreateForWhatIsToCome();
    }
}

} // namespace inn
