using System.Globalization;

namespace Tarnwel;

// The backpack shows the walker's energy as grains, one a gram. Each frame it is made to hold what the walker has.
public partial class Protagonist
{
    /// <summary>Grams up to which energy, or a difference between the backpack's and the walker's, counts as none.</summary>
    const float CRUMB = 0.0005f;

    /// <summary>From this many grams on, energy appears and goes in whole grains; smaller amounts are poured.</summary>
    const float JUMP = 1.5f;

    /// <summary>Sorting order of the mast inside a secret room, in front of the room.</summary>
    const int ORDER_SECRET_MAST = Secrets.ORDER_FRONT;

    public Backpack pack;

    /// <summary>True while a workshop or oracle brings a new backpack, and while the walker is out of sight in the rocket.</summary>
    public bool HidePack;
    PackSaddle packSaddle;

    /// <summary>The picture that carries the backpack in this frame.</summary>
    SpriteRenderer packRide;

    /// <summary>
    /// packBorn: the backpack needs no FillFirst any more. packTicked: its grains have moved in this frame. packWasEmpty: it was
    /// empty in the last one.
    /// </summary>
    bool packBorn, packTicked, packWasEmpty;

    /// <summary>
    /// True from when the backpack was full until another gram may come in. Backpack.Full doesn't tell that: it is false
    /// whenever the grains stir.
    /// </summary>
    bool packBrim;

    /// <summary>Grams that a hit has just knocked out of the backpack.</summary>
    float packBurst;

    /// <summary>Grams poured into a new backpack so far; infinite when all are in.</summary>
    float inflow = float.PositiveInfinity;

    /// <summary>Whether the beam's button was held in the last frame.</summary>
    bool beamHeld;

    /// <summary>Thing that the beam would have gone to in the last frame. The mast nods when another takes its place.</summary>
    Entity nodFrom;

    /// <summary>
    /// The picture that stands for a walker without its pilot and carries its pack; null while the walker itself is seen.
    /// </summary>
    public SceneObject StandIn => packRide.Lives() && !IsUnder(packRide.Object, Object) ? packRide.Object : null;

    /// <summary>Parent of the walker's open lid, its ladder and the pilot who climbs in or out; null without any.</summary>
    public SceneObject CabinPictures =>
        TitanField.ShowsPilotOf(this) ? TitanField.I.Swap.CabinPictures : AstroEscape.Of(SeatNo)?.CabinPictures;

    public bool PackShown => pack?.Transform is { Active: true };

    /// <summary>The shape of the backpack; without one, the smallest.</summary>
    public PackShape PackShape => pack?.Shape ?? PackShape.Tests[0];

    /// <summary>Grams per second that the backpack takes in by beam; better ones take faster.</summary>
    public float IntakeRate => Beam.Flow * (1 + GameConfig.I.pack.intakePerLevel * Math.Max(0, PackShape.Level) / 100);

    public Vector2 PackCenter
    {
        get
        {
            if (pack == null) return Pos + new Vector2(-10 * Facing, 40);
            var (w, h) = pack.CanvasSize;
            return pack.Corner + new Vector2(w, h) / 2;
        }
    }

    void UpdatePack(float dt)
    {
        boltMast = Math.Max(0, boltMast - dt);
        if (pack == null)
        {
            CatchGram();
            return;
        }
        if (!packBorn) FillFirst();
        StowPlanks();
        pack.Shut = PilotAway || Vacant || Homing;
        if (!PackShown || !IsWhole || HidePack)
        {
            packBurst = 0;
            boltGram = false;
            return;
        }
        CatchGram();
        SeatPack(packRide);
        if (packBurst > CRUMB) BurstFx(pack.Burst(packBurst));
        packBurst = 0;
        MatchGrains();
        ShowWish();
        pack.Tick(dt);
        packTicked = true;
    }

    void FillFirst()
    {
        packBorn = true;
        pack.Settle(Energy);
        packWasEmpty = pack.Energy <= CRUMB;
        if (!Mannequin && planksDue < 0) planksDue = startPlanks;
    }

    void MatchGrains()
    {
        packBrim = !pack.Room && (packBrim || pack.Full);
        float target = Math.Min(Energy, inflow), gap = target - pack.Energy;
        if (gap >= JUMP) pack.Stock((int)gap);
        else if (gap <= -JUMP) pack.Take((int)-gap);
        gap = target - pack.Energy;
        if (gap > CRUMB) pack.Pour(gap);
        else if (gap < -CRUMB) pack.Spend(-gap);

        if (float.IsPositiveInfinity(inflow) && pack.Full && Energy - pack.Energy > CRUMB) SpillRest();
        bool empty = pack.Energy <= CRUMB;
        if (empty && !packWasEmpty) pack.Rattle();
        packWasEmpty = empty;
    }

    /// <summary>
    /// Deletes energy that doesn't fit. What the backpack can hold stays the hero's, and goes in when his steps have made room.
    /// </summary>
    void SpillRest()
    {
        float kept = Math.Max(pack.Energy, Math.Min(Energy, pack.Holds));
        if (Energy - kept <= CRUMB) return;
        Log.Info($"Рюкзак полон: не влезло {Short(Energy - kept)} г, было {Short(Energy)}, лежит {Short(pack.Energy)}, " +
            $"вместимость {pack.Capacity}, планок {PackPlanks} (место {SeatNo + 1})");
        Energy = kept;
    }

    static string Short(float grams) => grams.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>Shows by lid and mast what the player wants, and which way energy could flow by beam.</summary>
    void ShowWish()
    {
        bool onRocket = RocketDock.SeatUp(SeatNo), held = !Vacant && !onRocket && Ctl.Beam();
        if (held)
        {
            pack.Peek();
            if (!beamHeld && PayingEmpty) pack.Rattle();
        }
        beamHeld = held;

        var thing = World.I.Lives() && Machine && !onRocket && Candidate.Lives() ? Candidate : null;
        pack.SetMast(AntennaWanted(), FlowWith(thing));
        if (thing != null && nodFrom.Lives() && thing != nodFrom) pack.Nod();
        nodFrom = thing;
        pack.MastLayer = Secrets.SeatInside(SeatNo) ? ORDER_SECRET_MAST : int.MinValue;
        pack.MastView = World.IsViewOnlyLayer(Object.Layer) ? Object.Layer : -1;
    }

    /// <summary>Returns 1 if energy can flow to the thing, −1 if it can come from there, otherwise 0.</summary>
    int FlowWith(Entity thing)
    {
        if (thing == null) return 0;
        if (thing.CanAccept() && Energy > 0.01f) return 1;
        return thing.CanSupply() && PackTakes ? -1 : 0;
    }

    /// <summary>Puts the backpack onto the picture that carries it, when all have moved.</summary>
    void LatePack()
    {
        if (pack == null) return;
        var carrier = packSaddle.Find();
        if (IsWhole && !HidePack && carrier.Lives()) PackArriveTick(Time.Delta);
        // A hidden pack is seated too: the code that hid it aims at its place.
        bool show = IsWhole && SeatPack(carrier) && !HidePack;
        packRide = show ? carrier : null;
        if (pack.Transform.Active != show) pack.Transform.Active = show;
        if (show && packTicked && PackSaddle.SeatOf(carrier, out var seat))
            pack.Carry(Time.Delta, carrier.Object.Position + seat.Body, seat.Face);
        packTicked = false;
    }

    /// <summary>Puts the backpack onto a picture; returns false when that has no place for it.</summary>
    bool SeatPack(SpriteRenderer carrier)
    {
        if (!carrier.Lives() || !PackSaddle.SeatOf(carrier, out var seat)) return false;
        var (lift, shown) = Arrival;
        pack.Ride(carrier.Object, seat.At, seat.Face, lift);
        pack.Follow(carrier.Order, carrier.Color.A * shown);
        return true;
    }
}
