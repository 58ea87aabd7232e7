/*
 * Checks the arithmetic of nested positions, angles and scales with trees built by Make, which
 * sets values local to the parent, or to the world without one. No test runs a frame: what is set
 * can be read back at once.
 */
namespace Tarnwel.Engine.Tests;

public sealed class TransformTests : IDisposable
{
    readonly Stage stage = new();
    public void Dispose() => stage.Dispose();

    static SceneObject Make(SceneObject parent, float x, float y, float angle = 0, float scaleX = 1, float scaleY = 1) =>
        new("o", parent) { LocalPosition = new(x, y), LocalAngle = angle, Scale = new(scaleX, scaleY) };

    /// <summary>A parent at (10, 20) is turned and scaled; x and y are where its child at (3, 4) then is in the world.</summary>
    [Theory]
    [InlineData(0, 1, 1, 13, 24)]
    [InlineData(90, 1, 1, 6, 23)]
    [InlineData(0, -1, 1, 7, 24)]
    [InlineData(-90, 2, 3, 22, 14)]
    public void AChildFollowsItsParent(float angle, float scaleX, float scaleY, float x, float y)
    {
        // The child's place is scaled, then turned, then moved. In the last case (3, 4) becomes
        // (6, 12), turned by -90 degrees (12, -6), and from (10, 20) that leads to (22, 14).
        var child = Make(Make(parent: null, 10, 20, angle, scaleX, scaleY), 3, 4);
        Assert.Equal(new(x, y), child.Position);
        Assert.Equal(new(x, y), Vector2.Transform(Vector2.Zero, child.LocalToWorld));
        child.Position = new(-5, 8);
        Assert.Equal(new(-5, 8), child.Position);
        Assert.Equal(scaleX * scaleY < 0, child.WorldScale.X * child.WorldScale.Y < 0);
    }

    [Fact]
    public void APixelFarAwayIsStillAPixel()
    {
        var far = Make(parent: null, 100_000, 60_000);
        var walker = Make(Make(far, 0.25f, 0), 0.03f, 0);
        // Floats near 100,000 lie 1/128 apart, too coarse for 0.28, so World must hold finer
        // values until the difference is taken.
        Assert.Equal(0.28f, (float)(walker.World.X - far.World.X), 6);
        Assert.Equal(Vector2.Zero, far.ToLocal(new(100_000, 60_000)));
        Assert.Equal(new(100_000, 60_640), Make(far, 0, 0, angle: 90, scaleX: 640).ToWorld(new(1, 0)));
    }

    /// <summary>The scale and the angle are the new parent's.</summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(-1, 1, 0)]
    [InlineData(-2, 2, 30)]
    public void ANewParentLeavesThePictureAsItWas(float scaleX, float scaleY, float angle)
    {
        var o = Make(Make(parent: null, 4, 4, angle: 20, scaleX: 1, scaleY: -1), 3, 7, angle: 50, scaleX: 2, scaleY: 1);
        o.Z = 5;
        // Three corners fix place, turn, scale and mirroring together.
        Vector2[] corners = [new(0, 0), new(1, 0), new(0, 1)];
        var before = corners.Select(o.ToWorld).ToArray();
        // The new parents scale both axes by the same size, so the turned child needs no shear,
        // which an angle and a scale couldn't express.
        o.SetParent(Make(parent: null, -30, 9, angle, scaleX, scaleY));
        foreach (var (was, now) in before.Zip(corners.Select(o.ToWorld))) Assert.InRange(Vector2.Distance(was, now), 0, 1e-4f);
        Assert.Equal(5, o.Z);

        var local = o.LocalPosition;
        o.SetParent(null, keepWorld: false);
        // Without keepWorld the local numbers stay and now count from the world.
        Assert.Equal(local, o.Position);
        Assert.Throws<ArgumentException>(() => o.SetParent(new SceneObject("below", o)));
    }

    [Fact]
    public void TheVersionTellsOfRealMovesOnly()
    {
        var parent = Make(parent: null, 1, 1);
        var child = Make(parent, 2, 2);
        int version = child.Version;
        // Setting the value it already has is no move.
        parent.Position = new(1, 1);
        child.Scale = Vector2.One;
        Assert.Equal(version, child.Version);
        parent.Angle = 10;
        Assert.NotEqual(version, child.Version);
    }
}
