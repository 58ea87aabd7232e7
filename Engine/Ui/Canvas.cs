namespace Tarnwel.Engine;

public enum CanvasScaling { None, Factor, WithScreen }

/// <summary>The root of a piece of interface above the cameras' picture, or a part of one with an order of its own.</summary>
public sealed class Canvas : Component
{
    public int Order { get; set; }

    /// <summary>For a canvas inside another: takes its own order.</summary>
    public bool OwnOrder { get; set; }
    public bool PixelPerfect { get; set; }

    /// <summary>Whether the pointer finds what is on it.</summary>
    public bool CatchesPointer { get; set; } = true;

    public CanvasScaling Scaling { get; set; }
    public float Factor { get; set; } = 1;
    public Vector2 Reference { get; set; } = new(1280, 720);

    /// <summary>0 follows the screen's width, 1 its height.</summary>
    public float Match { get; set; } = 1;

    /// <summary>Screen pixels a canvas unit.</summary>
    public float ScaleFactor => 1;
    public bool Root => true;

    /// <summary>An object of this name with a canvas.</summary>
    public static Canvas Make(string name, int order, SceneObject? parent = null)
    {
        var canvas = new UiObject(name, parent).Add<Canvas>();
        canvas.Order = order;
        return canvas;
    }
}
