/*
 * Checks in which order the loader pool serves its jobs, and on which threads. Jobs are queued
 * with callbacks that leave a trace, and frames of the director then let the pool complete them. A
 * dropped job reports through its other callback.
 */
#include <thread>

#include "platform/engine/EngineFixture.h"
#include "platform/engine/LoaderPool.h"

using LoaderPoolTest = EngineFixture;

TEST_F(LoaderPoolTest, ServesByLevelWithinThePerFrameCount) {
    std::string order;
    LoaderPool& pool = LoaderPool::get();
    pool.setPerFrameCount(1, 3);
    for (const auto& [priority, name] : {std::pair{3, 'a'}, {0, 'b'}, {3, 'c'}, {-2, 'd'}, {4, 'e'}})
        pool.enqueue(priority, {.done = detached([&, name = name] { order += name; }),
                                .dropped = detached([&] { order += '-'; })});
    // Drops e at once, which gives the dash. The first frame then serves b, d and a, and c is left
    // for the second. The priority -2 does not put d ahead of b.
    pool.clearQueue(4);
    director.frame(0.01);
    EXPECT_EQ(order, "-bda");
    director.frame(0.01);
    EXPECT_EQ(order, "-bdac");
}

TEST_F(LoaderPoolTest, ThreadsWorkAndTheGameThreadCompletesEvenAfterAFailure) {
    LoaderPool& pool = LoaderPool::get();
    pool.setThreaded(true);
    std::thread::id worker, completer;
    // The id is stored before the failure, and the completion must still run after it.
    const auto work = [&] {
        worker = std::this_thread::get_id();
        fail("disk on fire");
    };
    pool.enqueue(0, {work, detached([&] { completer = std::this_thread::get_id(); })});
    while (pool.countPending() > 0) director.frame(0.01);
    EXPECT_NE(worker, std::this_thread::get_id());
    EXPECT_EQ(completer, std::this_thread::get_id());
    expectComplaint("disk on fire");
}
