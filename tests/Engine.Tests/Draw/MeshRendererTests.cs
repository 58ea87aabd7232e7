/*
 * Checks that a renderer's bounds are its mesh's, moved by its object's position, without a frame
 * in between.
 */
namespace Tarnwel.Engine.Tests;

public class MeshRendererTests
{
    [Fact]
    public void AMeshHasItsBoundsAtOnceAndWhileItMoves()
    {
        var shown = new SceneObject().Add<MeshRenderer>();
        shown.Mesh = new() { Bounds = new(100, 0, 10, 10) };
        Assert.Equal(new Rect(100, 0, 10, 10), shown.Bounds);
        (shown.Object.Position, shown.Mesh.Bounds) = (new(0, 5), new(200, 0, 10, 10));
        // X is 0 + 200, Y is 5 + 0.
        Assert.Equal(new Rect(200, 5, 10, 10), shown.Bounds);
    }
}
