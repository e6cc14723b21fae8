#pragma once

#include <filesystem>

#include "base/Context.h"
#include "core/pool/CollectPool.h"

class FrameSprite;
class NineSlice;
class Node;
class Sprite;
class TextNode;

enum class NodeType { Node = 1, Sprite, Animation, Label, Sprite9 };

/// The pools of the engine nodes that render objects borrow. A node that is handed out looks like a new one.
class NodePoolUtil : public LazyService<NodePoolUtil> {
public:
    /// Turn it on to find out, with the setting `Debug`, who takes nodes.
    static constexpr bool OpenNodesDebug = false;

    NodePoolUtil();

    Ref<Node> allocNode();
    Ref<Sprite> allocSprite();
    Ref<NineSlice> allocSprite9();
    Ref<FrameSprite> allocAnimation();
    Ref<TextNode> allocLabel();
    /// Detaches the node, destroys its children and keeps it in the pool of its class. A node of any other class is
    /// destroyed, and one that has been destroyed meanwhile is left alone.
    void free(const Ref<Node>& node);

    /// Destroys every node, those in use too.
    void clear();
    /// Lets the free nodes go.
    void purge();
    CollectPool<Node>& getPool(NodeType type) { return _pools.at(static_cast<std::size_t>(type) - 1); }

    static void resetNode(Node& node);
    static void resetNodeAtCreate(Node& node);

    void enableStatistics();
    /// With statistics on, writes how many nodes each place in the code has taken.
    void outputPoolNode(const std::filesystem::path& file = "NodePoolStatstics.csv");

private:
    template <class T>
    Ref<T> alloc(NodeType type);

    std::vector<CollectPool<Node>> _pools;
    bool _statistics = false;
};
