#include "engine/platform/http/CurlHttp.h"

#include "engine/core/Log.h"
#include "engine/platform/http/Transfer.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <thread>
#include <vector>

namespace engine {

namespace {

class CurlHttp : public Http {
public:
    CurlHttp() {
        if (!multi)
            throw std::runtime_error("The network library could not start.");
        thread = std::thread(&CurlHttp::Run, this);
    }
    ~CurlHttp() override {
        {
            const std::lock_guard guard(lock);
            isClosing = true;
        }
        curl_multi_wakeup(multi);
        thread.join();
        curl_multi_cleanup(multi);
    }

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        const std::uint64_t id = ++lastId;
        waiting[id] = {std::move(callback), request.IsLongPoll};
        auto transfer = std::make_unique<Transfer>(id, std::move(request));
        {
            const std::lock_guard guard(lock);
            toStart.push_back(std::move(transfer));
        }
        curl_multi_wakeup(multi);
        return id;
    }

    void Cancel(std::uint64_t request) override {
        if (waiting.erase(request) == 0)
            return;
        {
            const std::lock_guard guard(lock);
            toCancel.push_back(request);
        }
        curl_multi_wakeup(multi);
    }

    void Poll() override {
        // Each stays among the finished until its turn, so that a callback may await all answers.
        for (std::size_t left = CountFinished(); left > 0; --left)
            if (const std::unique_ptr<Transfer> transfer = TakeFinished())
                HandOver(*transfer);
    }

    // Until Poll has handed its answer over, so that the count does not depend on how fast the server is.
    int Outstanding() const override {
        return static_cast<int>(
            std::ranges::count_if(waiting, [](const auto& entry) { return !entry.second.IsLongPoll; }));
    }

    void AwaitAnswers() override {
        std::unique_lock guard(lock);
        hasFinished.wait(guard, [this] { return CountUnanswered() == 0; });
    }

private:
    struct Waiting {
        Callback Call;
        bool IsLongPoll;
    };

    std::size_t CountFinished() const {
        const std::lock_guard guard(lock);
        return finished.size();
    }

    std::unique_ptr<Transfer> TakeFinished() {
        const std::lock_guard guard(lock);
        if (finished.empty()) // a callback has polled
            return nullptr;
        auto transfer = std::move(finished.front());
        finished.pop_front();
        return transfer;
    }

    void HandOver(Transfer& transfer) {
        const auto entry = waiting.find(transfer.Id());
        if (entry == waiting.end()) // cancelled, perhaps by the callback before it
            return;
        const Callback callback = std::move(entry->second.Call);
        waiting.erase(entry);
        Guarded("An answer's callback", [&] { callback(transfer.TakeReply()); });
    }

    int CountUnanswered() const {
        const auto isMissing = [this](const auto& entry) {
            return !entry.second.IsLongPoll &&
                   std::none_of(finished.begin(), finished.end(),
                                [&](const auto& transfer) { return transfer->Id() == entry.first; });
        };
        return static_cast<int>(std::count_if(waiting.begin(), waiting.end(), isMissing));
    }

    // --- On the requests' own thread

    void Run() {
        while (TakeOrders()) {
            int moving = 0;
            curl_multi_perform(multi, &moving);
            for (int left = 0; const CURLMsg* message = curl_multi_info_read(multi, &left);)
                if (message->msg == CURLMSG_DONE)
                    Finish(message->easy_handle, message->data.result);
            curl_multi_poll(multi, nullptr, 0, 1000, nullptr);
        }
        for (const auto& transfer : moving)
            curl_multi_remove_handle(multi, transfer->Handle());
    }

    bool TakeOrders() {
        const std::lock_guard guard(lock);
        for (auto& transfer : toStart) {
            curl_multi_add_handle(multi, transfer->Handle());
            moving.push_back(std::move(transfer));
        }
        toStart.clear();
        for (const std::uint64_t id : toCancel)
            std::erase_if(moving, [&](const auto& transfer) {
                if (transfer->Id() == id)
                    curl_multi_remove_handle(multi, transfer->Handle());
                return transfer->Id() == id;
            });
        toCancel.clear();
        return !isClosing;
    }

    void Finish(CURL* easy, CURLcode code) {
        const auto place = std::find_if(moving.begin(), moving.end(),
                                        [&](const auto& transfer) { return transfer->Handle() == easy; });
        curl_multi_remove_handle(multi, easy);
        (*place)->Finish(code);
        {
            const std::lock_guard guard(lock);
            finished.push_back(std::move(*place));
        }
        moving.erase(place);
        hasFinished.notify_all();
    }

    CURLM* const multi = curl_multi_init();
    std::uint64_t lastId = 0;
    std::map<std::uint64_t, Waiting> waiting; // the main thread's: requests that still owe a call

    mutable std::mutex lock; // for all that both threads touch:
    std::condition_variable hasFinished;
    std::vector<std::unique_ptr<Transfer>> toStart;
    std::vector<std::uint64_t> toCancel;
    std::deque<std::unique_ptr<Transfer>> finished;
    bool isClosing = false;

    std::vector<std::unique_ptr<Transfer>> moving; // the other thread's
    std::thread thread;
};

} // namespace

std::unique_ptr<Http> MakeCurlHttp() {
    static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    if (started != CURLE_OK)
        throw std::runtime_error("The network library could not start.");
    return std::make_unique<CurlHttp>();
}

} // namespace engine
