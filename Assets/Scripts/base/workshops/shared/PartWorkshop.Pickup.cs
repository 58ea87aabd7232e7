namespace Tarnwel;

// The part goes to the heavy drone, whose jet breaks on the building's outline as long as it works there.
public partial class PartWorkshop
{
    /// <summary>Least seconds between two outlines: making one is dear.</summary>
    const float SOLID_GAP = 0.1f;

    DroneJet.Solid solid;
    int solidKey = -1;
    float solidAt = -1;

    /// <summary>Half the width and the height that a drone keeps clear of.</summary>
    protected abstract Vector2 Obstacle { get; }

    /// <summary>Half the width of the part, for the ropes.</summary>
    protected abstract float CargoHalf { get; }

    /// <summary>Size of the outline, which stands on the middle of the building's foot.</summary>
    protected abstract (int W, int H) SolidSize { get; }

    /// <summary>A number that changes whenever the outline does.</summary>
    protected abstract int SolidShape { get; }
    protected abstract SpriteRenderer[] SolidLayers();

    protected abstract void BeginHandover();

    /// <summary>Hands the part to a free drone; told about the picture once it stands.</summary>
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, int clampLayer, float dropY,
        Action<SpriteRenderer> delivered)
    {
        if (!Ready || !part.Valid) return false;
        var cargo = part.AsCargo(CargoHalf);
        if (!pad.Start(d, X, cargo, dropAt, Obstacle.X, Obstacle.Y, cargoLayer, groundLayer, clampLayer, dropY, delivered))
            return false;
        solidKey = -1;
        RefreshSolid(now: true);
        BeginHandover();
        return true;
    }

    /// <summary>The drone has vanished with the part: the workshop brings out another, for the next drone.</summary>
    protected void ReplacePart()
    {
        solid = null;
        NewPart();
        FinishPart();
        BeginOpening();
    }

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
