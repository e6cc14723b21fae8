#pragma once

#include "base/ObjectCensus.h"

/// Finds what stays in memory: what piles up while a client runs, and what outlives it. Each finding fails the test.
class LeakWatch {
public:
    /// Before the current client starts.
    void watchClient();
    /// At the login screen, at rest and with the caches emptied, where the client should always hold the same.
    void checkAtRest();
    /// Once the client has ended.
    void checkNothingIsLeft() const;

private:
    struct Record {
        std::size_t highest = 0;
        /// The counts that were the highest so far.
        std::vector<std::size_t> rises;
    };

    void checkNothingIsLeftOfTheGame() const;

    std::shared_ptr<ObjectCensus> _census;
    std::map<std::string, Record> _records;
};
