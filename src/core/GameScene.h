#pragma once

#include "base/Context.h"
#include "core/base/EventDispatcher.h"

class Node;

/// The only scene of a run. Services hang their nodes under it, and it answers the Back key.
class GameScene : public EventDispatcher, public Service<GameScene> {
public:
    void start();

    const Ref<Node>& getSceneNode() const { return _sceneNode; }
    const Ref<Node>& getSceneRootLayer() const { return _rootLayer; }
    void openFpsCurve();
    void closeFpsCurve();

private:
    Ref<Node> _sceneNode, _rootLayer;
};
