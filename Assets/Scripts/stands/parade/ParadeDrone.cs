namespace Tarnwel;

/// <summary>A drone that circles over the end of the parade.</summary>
[NotSaved("вещь смотра: площадка строится при открытии")]
public sealed class ParadeDrone : Entity
{
    /// <summary>
    /// The drone flies along an ellipse: half its width, half its height, and the height of its middle, in pixels.
    /// </summary>
    const float RX = 130, RY = 45, MID_Y = 110;

    /// <summary>Seconds for one round.</summary>
    const float PERIOD = 9;
    const float FPS = 12;

    /// <summary>Share of its motion that must be sideways for the drone to turn round.</summary>
    const float STEEP = 0.1f;

    float centerX, t;

    public void Init(float x)
    {
        centerX = x;
        TakeBand(BAND_ROBOT, ROBOT_SLOTS);
        MakeSprite(Tex.Frames("drone_fly"), Band + L_MAIN);
        HeatHaze.Attach(Object, Drone.HAZE_WIDTH, on: static () => true, strength: static () => GameConfig.I.robots.droneHaze,
            top: () => Pos.Y + Drone.ROTOR_TOP, front: [Spr]);
        Place();
    }

    protected override void OnFrame()
    {
        t += Time.Delta;
        Place();
        Animate(Time.Delta, FPS);
    }

    void Place()
    {
        var way = Maths.Direction(t / PERIOD * MathF.Tau);
        Object.Position = new(centerX + RX * way.X, MID_Y + RY * way.Y);
        // It circles anticlockwise, so it flies to the left in the upper half.
        if (Math.Abs(way.Y) > STEEP) Spr.FlipX = way.Y > 0;
    }
}
