namespace Tarnwel;

/// <summary>How many of the screen's pixels make one pixel of art that lies on the screen itself.</summary>
public static class ScreenScale
{
    [Unbuilt] public static float Px(float h) => 1;
}
