namespace Tarnwel;

// One backpack takes another's place, at once or in front of the player's eyes. The memory planks in the old one move over.
public partial class Protagonist
{
    /// <summary>Seconds of the new backpack's way onto the walker, below 0 while it waits; NaN when none is on its way.</summary>
    float packArriveT = float.NaN;

    /// <summary>
    /// Height of the arriving backpack above its place, and its opacity. It sinks a little too deep and springs back.
    /// </summary>
    (float Lift, float Shown) Arrival
    {
        get
        {
            var cfg = GameConfig.I.pack;
            if (float.IsNaN(packArriveT)) return (0, 1);
            if (packArriveT < 0) return (cfg.workshopArriveLift, 0);
            float u = Maths.Clamp01(packArriveT / Math.Max(0.01f, cfg.workshopArriveTime));
            float b = u - 1, spring = cfg.workshopArriveSpring;
            return (-cfg.workshopArriveLift * ((spring + 1) * b * b * b + spring * b * b), Ease.Smooth(2 * u));
        }
    }

    void PackArriveTick(float dt)
    {
        if (float.IsNaN(packArriveT)) return;
        packArriveT += dt;
        if (packArriveT < GameConfig.I.pack.workshopArriveTime) return;
        packArriveT = float.NaN;
        Sfx.At("workshop_pack_on", PackCenter.X);
    }

    /// <summary>
    /// Gives the walker a new backpack, without the old one's planks. Returns the old one's picture, to be discarded; null without one.
    /// </summary>
    /// <param name="instant">True if it holds the player's energy at once, false if that comes bit by bit with PourIn.</param>
    /// <param name="oldCorner">World place of that picture's lower left corner.</param>
    public Texture SwapPack(PackShape shape, bool instant, out Vector2 oldCorner, out int oldFacing)
    {
        Texture picture = null;
        (oldCorner, oldFacing) = (Pos, Facing);
        if (pack != null)
        {
            picture = pack.Picture();
            oldCorner = pack.Corner;
            pack.Destroy();
        }
        pack = new(Object, shape, ORDER_PACK, PACK_SEED);
        pack.Transform.Active = false;
        packBorn = true;
        inflow = instant ? float.PositiveInfinity : 0;
        if (instant) pack.Settle(Energy);
        else pack.Expect(Energy);
        packWasEmpty = pack.Energy <= CRUMB;
        return picture;
    }

    /// <summary>Changes the backpack at once, without a show.</summary>
    public void TakePackAs(PackShape shape)
    {
        if (shape == null || shape == pack?.Shape) return;
        int planks = PackPlanks;
        SwapPack(shape, instant: true, out _, out _)?.Discard();
        planksDue = planks;
        packArriveT = float.NaN;
        Log.Info($"Рюкзак сразу: «{shape.Title}», планок {planks}");
    }

    /// <summary>
    /// Changes the backpack in front of the player's eyes: the old one falls off, the new one drops onto its place.
    /// </summary>
    public void TakePackShown(PackShape shape)
    {
        if (shape == null || shape == pack?.Shape) return;
        // In a secret room, the old one would fall onto the street.
        if (!PackShown || !packRide.Lives() || !IsWhole || HidePack || InSecret)
        {
            TakePackAs(shape);
            return;
        }
        int planks = PackPlanks;
        var old = SwapPack(shape, instant: true, out var corner, out int face);
        planksDue = planks;
        if (old.Lives()) PackShed.Drop(Object.Parent, old, corner, face, packRide.Object.Position.Y, packRide.Order + 3);
        packArriveT = -GameConfig.I.pack.workshopArriveDelay;
        Log.Info($"Рюкзак на глазах: «{shape.Title}», планок {planks}, граммов {Short(Energy)}, " +
            $"легло в новый {Short(pack.Energy)} из вместимости {pack.Capacity}");
    }

    /// <summary>Tells the new backpack that grams have come over from the old one.</summary>
    public void PourIn(float grams)
    {
        if (float.IsPositiveInfinity(inflow)) return;
        inflow += grams;
        if (inflow >= Energy - 0.001f) inflow = float.PositiveInfinity;
    }
}
