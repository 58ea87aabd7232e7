namespace Tarnwel;

/// <summary>Heavy drones that only pass by, for a cheat: each crosses the first view from left to right.</summary>
sealed class HeavyFlybys(World w)
{
    readonly List<HeavyDrone> flybys = [];

    /// <summary>Sends another drone across the view.</summary>
    public void HeavyFlyby()
    {
        // Pixels: height of the flight, distance of its ends from the view's edges, and half the view's width without a camera.
        const float HEIGHT = 190, BEYOND_VIEW = 260, USUAL_HALF = 640;
        if (!w.NoStandOpen || !w.Hq.Lives()) return;
        var cam = w.ViewCamera(0);
        var (middle, half) = cam.Lives() ? (cam.Object.Position.X, cam.HalfWidth) : (w.Hq.X, USUAL_HALF);
        var drone = w.MakeHeavyDrone();
        drone.Resume(new(middle - half - BEYOND_VIEW, HEIGHT));
        drone.HoverAt(new(middle + half + BEYOND_VIEW, HEIGHT));
        flybys.Add(drone);
    }

    /// <summary>Moves the drones, and removes those that have arrived.</summary>
    public void TickFlybys(float dt)
    {
        for (int i = flybys.Count - 1; i >= 0; i--)
        {
            var drone = flybys[i];
            if (drone.Lives())
            {
                drone.Tick(dt);
                if (!drone.Hovering) continue;
                drone.Object.Discard();
            }
            flybys.RemoveAt(i);
        }
    }
}
