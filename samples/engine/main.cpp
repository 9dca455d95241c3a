// A small inn that shows the engine at work: people who live in its rooms, a camera that looks
// around, a window over them, and sound.
#include "engine/program/Program.h"

int main(int count, char** words) {
    return engine::RunProgram(
        {.Title = "The inn at the ford", .FirstScene = "Inn", .Content = "samples/engine/content"}, count,
        words);
}
