/*
 * Makes pictures' pixels on a second thread and hands them to the screen on the main one. Load
 * puts each job into two queues: the worker takes from the locked one and runs the decoding, while
 * the main thread finishes jobs from its own in Step or Await. Whichever thread reaches a job
 * first does the decoding, and a future carries the image or the exception across. Without the
 * thread, Load does everything before it returns.
 */
#include "engine/pictures/PictureLoader.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/world/Drawing.h"

#include <algorithm>
#include <future>

namespace engine {

struct PictureLoader::Job {
    Job(const std::shared_ptr<Picture>& picture, PicturePages& pages, std::function<Image()> make)
        : Target(picture), Pages(pages), Make(std::move(make)) {}

    // By the thread that comes first.
    void Run() {
        // The flag lets one thread through. For a picture that is gone the work is skipped and the
        // future never becomes ready, so whoever waits has to check Target first.
        if (!IsTaken.test_and_set() && !Target.expired())
            Make();
    }
    bool IsReady() const { return Made.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }

    // On the main thread. How many pixels it has handed to the screen.
    std::size_t Finish() {
        const std::shared_ptr<Picture> picture = Target.lock();
        if (!picture)
            return 0;
        // Decodes here if the worker has not taken the job; otherwise get() waits for it. Holding
        // the picture rules out that Run was skipped for an expired target. An exception from the
        // decoding comes out of get().
        Run();
        const Image image = Made.get();
        if (image.IsEmpty())
            throw std::runtime_error("The file of " + picture->Path + " is damaged");
        // The top byte of a pixel is its alpha.
        picture->IsOpaque =
            std::ranges::all_of(image.Pixels, [](std::uint32_t pixel) { return pixel >> 24 == 0xFF; });
        const auto place = Pages.Add(*Engine::Current().Platform().Screen, image);
        picture->Page = place.Page;
        picture->Uv = place.Uv;
        return image.Pixels.size();
    }

    std::weak_ptr<Picture> Target;
    PicturePages& Pages;
    std::packaged_task<Image()> Make;
    // Has to stand after Make, because members are initialised in the order of their declaration.
    std::future<Image> Made = Make.get_future();
    std::atomic_flag IsTaken;
};

void PictureLoader::StartThread() {
    // The thread is the class's last member, so it is stopped and joined before the queue and the
    // lock that it uses are destroyed.
    thread = std::jthread([this](const std::stop_token& stop) { Work(stop); });
}

void PictureLoader::Load(const std::shared_ptr<Picture>& picture, PicturePages& pages,
                         std::function<Image()> make) {
    const auto job = std::make_shared<Job>(picture, pages, std::move(make));
    if (!thread.joinable()) {
        job->Finish();
        return;
    }
    // Only the main thread touches this queue, so it needs no lock. The job is shared, and either
    // queue may let go of it first.
    unfinished.push_back(job);
    const std::scoped_lock held(lock);
    queue.push_back(job);
    queued.notify_one();
}

void PictureLoader::Work(const std::stop_token& stop) {
    std::unique_lock held(lock);
    // The wait also returns true when a stop is requested while jobs remain, hence the second
    // check: what is left in the queue is not decoded.
    while (queued.wait(held, stop, [this] { return !queue.empty(); }) && !stop.stop_requested()) {
        const std::shared_ptr<Job> job = std::move(queue.front());
        queue.pop_front();
        // Decoding without the lock lets Load add jobs meanwhile. A job that Await has already run
        // is passed over by its flag.
        held.unlock();
        job->Run();
        held.lock();
    }
}

void PictureLoader::Step(Duration frameSoFar) {
    constexpr auto busyFrame = std::chrono::milliseconds(3);
    constexpr int mostFramesPutOff = 2;            // on a slow machine all are busy
    constexpr std::size_t pixelsInFrame = 300'000; // ten faces
    // Two busy frames in a row are put off and the third does the work; a quick frame sets the
    // count back.
    if (frameSoFar > busyFrame && framesPutOff++ < mostFramesPutOff)
        return;
    framesPutOff = 0;
    std::size_t pixels = 0;
    // The limit is checked before each job, so one large picture can exceed it but cannot get
    // stuck. A front job that is not ready holds back those behind it, which keeps the order.
    while (pixels < pixelsInFrame && !unfinished.empty() &&
           (unfinished.front()->Target.expired() || unfinished.front()->IsReady())) {
        const std::shared_ptr<Job> job = std::move(unfinished.front());
        unfinished.pop_front();
        Guarded("Loading a picture", [&] { pixels += job->Finish(); });
    }
}

void PictureLoader::Await(const Picture& picture) {
    // Jobs of pictures that are gone give null here and so never match.
    const auto found =
        std::ranges::find(unfinished, &picture, [](const auto& job) { return job->Target.lock().get(); });
    if (found == unfinished.end())
        return;
    const std::shared_ptr<Job> job = std::move(*found);
    unfinished.erase(found);
    Guarded("Loading a picture", [&] { job->Finish(); });
}

void PictureLoader::AwaitThread(Duration most) const {
    // One deadline for all jobs together, not for each. This only waits; the pixels reach the
    // screen in a later Step or Await.
    const auto end = std::chrono::steady_clock::now() + most;
    for (const std::shared_ptr<Job>& job : unfinished)
        if (!job->Target.expired() && job->Made.wait_until(end) != std::future_status::ready)
            return;
}

PicturePages::Place PlaceOf(const Picture& picture) {
    if (!picture.Page)
        Engine::Current().Drawing().Loader().Await(picture);
    // Read after Await, which fills in the page of this same picture. The page is still null if
    // loading failed.
    return {picture.Page, picture.Uv};
}

} // namespace engine
