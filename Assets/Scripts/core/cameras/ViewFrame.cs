namespace Tarnwel;

/// <summary>The part of the world that a view shows: its middle, and half its width and height.</summary>
public readonly record struct ViewFrame(float X, float Y, float HalfW, float HalfH)
{
    public float Top => Y + HalfH;
}
