#include "foundation/work/BackgroundWorker.h"

#include <gtest/gtest.h>

#include <optional>
#include <stdexcept>

namespace inn {

class BackgroundWorkerTest : public testing::Test {
protected:
    BackgroundWorkerTest() {
        worker.RunWorkerCompleted.push_back(
            [this](const RunWorkerCompletedEventArgs& args) { result = args; });
    }
    RunWorkerCompletedEventArgs Finish() {
        result.reset();
        while (!result) {
            worker.Update();
            std::this_thread::yield();
        }
        return *result;
    }

    BackgroundWorker worker;
    std::optional<RunWorkerCompletedEventArgs> result;
};

TEST_F(BackgroundWorkerTest, TellsTheResultInUpdateAndRunsAgain) {
    worker.DoWork.push_back(
        [](DoWorkEventArgs& args) { args.Result = std::any_cast<int>(args.Argument) + 1; });
    for (const int number : {1, 2}) {
        worker.RunWorkerAsync(number);
        EXPECT_THROW(worker.RunWorkerAsync(), std::logic_error);
        EXPECT_EQ(std::any_cast<int>(Finish().Result), number + 1);
        EXPECT_FALSE(worker.IsBusy());
    }
}

TEST_F(BackgroundWorkerTest, HandsOnErrorsAndCancelling) {
    std::atomic<bool> hasBegun = false;
    worker.DoWork.push_back([&](DoWorkEventArgs& args) {
        hasBegun = true;
        while (!args.IsCanceled())
            std::this_thread::yield();
        throw std::runtime_error("stopped");
    });
    worker.RunWorkerAsync();
    while (!hasBegun)
        std::this_thread::yield();
    worker.CancelAsync();
    const auto result = Finish();
    EXPECT_TRUE(result.IsCanceled);
    EXPECT_THROW(std::rethrow_exception(result.Error), std::runtime_error);
}

} // namespace inn
