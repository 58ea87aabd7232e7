namespace Tarnwel;

/// <summary>The lawn on the plinth's deck, with a ladybird and a bee.</summary>
public sealed partial class TreeLawn
{
    [Unbuilt] public TreeLawn(SceneObject parent, float deckY, int order) { }
    [Unbuilt] public void Tick(World w, bool ready, float dt) { }
}
