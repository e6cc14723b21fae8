#pragma once

#include "base/Json.h"

// Packets with a field of every kind, for the tests, the benchmark and the fuzzer of the network layer.

using SampleId = Id<"sample">;

struct SampleItem {
    SampleId id;
    int kind = 7;
    Amount count = 0;
    std::string name;
    FIELDS(id, kind, count, name)
    bool operator==(const SampleItem&) const = default;
};

struct SampleTree {
    std::vector<SampleTree> children;
    FIELDS(children)
};

/// May stand without its record.
struct SampleTag {
    SampleId id;
    FIELDS(id)
};

struct CS_SAMPLE {
    SampleId id;
    int count = 0;
    PACKET(CS_SAMPLE, 999001, id, count)
};

struct SC_SAMPLE {
    int number = 0;
    std::string text;
    std::vector<SampleItem> items;
    Columns<SampleItem> columns;
    bool flag = false;
    float ratio = 0;
    std::optional<std::uint8_t> level;
    std::map<int, std::vector<Columns<SampleItem>>> groups;
    SampleTree tree;
    Json extra;
    std::vector<int> kinds;
    std::vector<SampleTag> tags;
    PACKET(SC_SAMPLE, 999002, number, text, items, columns, flag, ratio, level, groups, tree, extra, kinds, tags)
};
