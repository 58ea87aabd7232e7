namespace Tarnwel;

// Hands the part to the heavy drone. While the drone is at the workshop, its jets break on the building's outline.
public partial class PartWorkshop
{
    /// <summary>Minimum seconds between two outlines, which take long to make.</summary>
    const float SOLID_GAP = 0.1f;

    /// <summary>The outline that the drone's jets break on now; null for none.</summary>
    DroneJet.Solid solid;

    /// <summary>The SolidShape for which that outline was made; −1 if another one must be made in any case.</summary>
    int solidKey = -1;

    /// <summary>When that outline was made, in seconds of the workshop's clock; −1 before.</summary>
    float solidAt = -1;

    /// <summary>Pixels of the space that a drone keeps clear of: X is half its width, Y its whole height.</summary>
    protected abstract Vector2 Obstacle { get; }

    /// <summary>Half the part's width in pixels, for the ropes.</summary>
    protected abstract float CargoHalf { get; }

    /// <summary>Size in pixels of the outline, whose lower edge is centred on the building's foot.</summary>
    protected abstract (int W, int H) SolidSize { get; }

    /// <summary>A number that changes whenever the outline does.</summary>
    protected abstract int SolidShape { get; }

    /// <summary>The layers whose filled pixels make up the outline.</summary>
    protected abstract SpriteRenderer[] SolidLayers();

    /// <summary>Called when a drone sets out for the part: HandingOver must be true from now on.</summary>
    protected abstract void BeginHandover();

    /// <summary>
    /// Lets a free drone fetch the part; false if it can't. "delivered" is called with the part once that stands at its goal.
    /// </summary>
    /// <param name="dropAt">World x of the goal; dropY is its height.</param>
    /// <param name="cargoLayer">Sorting order of the part in the air; groundLayer is the one at its goal.</param>
    /// <param name="clampLayer">Sorting order of the clamps while they hold the drone.</param>
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, int clampLayer, float dropY,
        Action<SpriteRenderer> delivered)
    {
        if (!Ready || !part.Valid) return false;
        var cargo = part.AsCargo(CargoHalf);
        bool started = pad.Start(d, X, cargo, dropAt, half: Obstacle.X, top: Obstacle.Y,
            cargoLayer, groundLayer, clampLayer, dropY, delivered);
        if (!started) return false;
        solidKey = -1;
        RefreshSolid(now: true);
        BeginHandover();
        return true;
    }

    /// <summary>Makes another part at once, after a drone has vanished with the last one.</summary>
    protected void ReplacePart()
    {
        solid = null;
        NewPart();
        FinishPart();
        BeginOpening();
    }

    /// <summary>Gives the drone's jets a new outline if the building's has changed.</summary>
    /// <param name="now">Whether to do so even if the last one was made a moment ago.</param>
    protected void RefreshSolid(bool now)
    {
        if (!pad.Drone.Lives() || SolidShape == solidKey || !now && clock - solidAt < SOLID_GAP) return;
        (solidKey, solidAt) = (SolidShape, clock);
        DropSolid(pad.Drone);
        solid = BuildSolid();
        pad.Drone.Jet.Alive()?.AddSolid(solid);
    }

    protected void DropSolid(HeavyDrone drone)
    {
        if (solid != null) drone.Alive()?.Jet.Alive()?.RemoveSolid(solid);
        solid = null;
    }

    DroneJet.Solid BuildSolid()
    {
        var (w, h) = SolidSize;
        var mask = new bool[w * h];
        foreach (var layer in SolidLayers()) Stamp(layer, mask, w, h);
        return new(mask, w, h) { At = (Maths.RoundInt(X) - w / 2, 0) };
    }

    /// <summary>Marks a layer's filled pixels in the outline, which is "wide" by "high" pixels large.</summary>
    static void Stamp(SpriteRenderer layer, bool[] mask, int wide, int high)
    {
        if (!layer.Lives() || !layer.Sprite.Lives() || Tex.Pixels(layer.Sprite, out int w, out int h) is not { } pixels) return;
        var corner = Maths.Round(layer.Object.LocalPosition - layer.Sprite.PivotPixels);
        int left = (int)corner.X + wide / 2, low = (int)corner.Y;
        for (int y = Math.Max(0, -low); y < h && low + y < high; y++)
            for (int x = Math.Max(0, -left); x < w && left + x < wide; x++)
                if (PartPicture.Inked(pixels[x + y * w])) mask[left + x + (low + y) * wide] = true;
    }
}
