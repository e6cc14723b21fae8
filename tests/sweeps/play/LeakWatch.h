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
    void watch(const std::string& kind, std::size_t count, std::size_t allowedRises = 0);
    void checkNothingIsLeftOfTheGame() const;

    std::shared_ptr<ObjectCensus> _census;
    /// Of each kind, the counts that were the highest so far.
    std::map<std::string, std::vector<std::size_t>> _records;
};
