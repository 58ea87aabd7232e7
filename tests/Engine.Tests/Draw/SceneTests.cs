namespace Tarnwel.Engine.Tests;

/// <summary>What the cameras make of a scene, against reference pictures.</summary>
public class SceneTests
{
    const int WIDTH = 240, HEIGHT = 160;

    static readonly Color red = new(0.85f, 0.25f, 0.2f), green = new(0.3f, 0.7f, 0.35f), blue = new(0.25f, 0.4f, 0.85f), pale = new(0.9f, 0.85f, 0.7f);

    static readonly Sprite square = new(Texture.White, new(0, 0, 4, 4), new(0.5f, 0.5f), 4);

    static Camera Eye(float x = 0, float y = 0)
    {
        var camera = new SceneObject("camera") { Position = new(x, y), Z = -10, Tag = "MainCamera" }.Add<Camera>();
        camera.ClearColor = new(0.1f, 0.1f, 0.14f);
        return camera;
    }

    static SpriteRenderer Box(float x, float y, float size, Color color, int order = 0, SceneObject parent = null, string material = "SpriteUnlit")
    {
        var box = new SceneObject("box", parent) { LocalPosition = new(x, y), Scale = new(size) }.Add<SpriteRenderer>();
        (box.Sprite, box.Color, box.Order) = (square, color, order);
        box.Material = Assets.Load<Material>("Materials/" + material);
        return box;
    }

    [Fact]
    public void Order() => Pictures.Compare("order", WIDTH, HEIGHT, () =>
    {
        Eye();
        // The later of equals on top; a nearer one above both; an order above any depth; a layer above any order.
        Box(-90, 40, 40, red);
        Box(-75, 25, 40, green);
        Box(-30, 40, 40, red).Object.Z = -1;
        Box(-15, 25, 40, green);
        Box(30, 40, 40, red, 1);
        Box(45, 25, 40, green).Object.Z = -5;
        Box(90, 40, 40, red).SortingLayer = "Haze";
        Box(100, 25, 40, green, 32000);

        // A group is one thing to the others, whatever its members' orders.
        var low = new SceneObject("group").Add<SortingGroup>();
        low.Order = 3;
        Box(-70, -40, 50, blue, 900, low.Object);
        Box(-55, -50, 40, pale, 901, low.Object);
        Box(-40, -40, 40, red, 4);
        // One inside another, which sorts within it; disabled, a group no longer holds anything together.
        var outer = new SceneObject("group").Add<SortingGroup>();
        outer.Order = 5;
        var inner = new SceneObject("group", outer.Object).Add<SortingGroup>();
        inner.Order = -1;
        Box(20, -40, 50, pale, 50, inner.Object);
        Box(30, -50, 40, blue, 0, outer.Object);
        var off = new SceneObject("group").Add<SortingGroup>();
        (off.Order, off.Enabled) = (99, false);
        Box(80, -40, 50, pale, 0, off.Object);
        Box(95, -50, 40, green, 1);
    });
}
