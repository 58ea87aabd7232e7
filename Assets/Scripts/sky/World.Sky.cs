namespace Tarnwel;

// The world's daylight and what stands in its sky.
public partial class World
{
    [Unbuilt] public float DaylightTarget() => 1;

    /// <summary>Daylight and the blood tint are at once what the clock says.</summary>
    [Unbuilt] public void SettleLight() { }

    public Clouds clouds;
    public SkyBirds birds;

    /// <summary>The broken planet goes where the current view sees it.</summary>
    /// <param name="step">Its way goes on too; once a frame.</param>
    void PlaceEclipse(bool step)
    {
        if (!Eclipse.I.Lives()) return;
        var eye = V.Cam.Object;
        Eclipse.I.Place(new(eye.Position.X, eye.Position.Y - V.skyOffY, eye.Z), HalfWidth(V.Cam), V.Cam.HalfHeight,
            Math.Max(BaseZoom / Math.Max(V.camZoom, 0.01f), 0.05f), step);
    }

    /// <summary>Sky, planets and stars go where the current view sees them.</summary>
    [Unbuilt] public void PlaceSky() { }

    /// <summary>How far the moons have gone along their way.</summary>
    [Unbuilt] public float MoonTurn(float night) => 0;

    /// <summary>How red the sky is.</summary>
    [Unbuilt] public float RedSkyK => 0;

    /// <summary>The width of the current view as a multiple of its height.</summary>
    [Unbuilt] public float Aspect => 16f / 9;
}
