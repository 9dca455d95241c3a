// Gives pictures their pixels. A face takes 4 ms to decode and a list shows twenty, so a game that somebody
// watches has a second thread do it: a window opens at once, and its pictures follow within some frames.
// The world is never drawn with gaps; it waits for what it shows.
//
// Without that thread a picture is whole when it is loaded, and every run draws the same frames.
#pragma once

#include "engine/pictures/Picture.h"
#include "engine/pictures/PicturePages.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>

namespace engine {

class PictureLoader {
public:
    using Duration = std::chrono::steady_clock::duration;

    void StartThread();

    // `make` may run on the other thread, and must own all that it reads.
    void Load(const std::shared_ptr<Picture>& picture, PicturePages& pages, std::function<Image()> make);
    // At the end of a frame: hands the screen some of what has become ready. A frame that has had much else
    // to do leaves that to the next ones.
    void Step(Duration frameSoFar);
    // It has its pixels when this returns.
    void Await(const Picture& picture);
    // Leaves the thread so much time, unless it runs out of work before.
    void AwaitThread(Duration most) const;

private:
    struct Job;
    void Work(const std::stop_token& stop);

    std::deque<std::shared_ptr<Job>> unfinished; // the main thread's own, in order
    int framesPutOff = 0;
    std::mutex lock;
    std::deque<std::shared_ptr<Job>> queue; // under the lock
    std::condition_variable_any queued;
    std::jthread thread;
};

// For the world: its place on a page, awaited where it is not there yet.
PicturePages::Place PlaceOf(const Picture& picture);

} // namespace engine
