namespace Tarnwel;

/// <summary>
/// A workshop that makes a part of the rocket: the smelter, the hive or the carousel. Two bays are paid and call a robot each,
/// and the part is made of the two.
/// </summary>
public abstract class RocketWorkshop : Entity
{
    /// <summary>
    /// Whether no other part is wanted: a drone comes for this one or has taken it, or there is an approved rocket. The bays stay
    /// closed then.
    /// </summary>
    public bool Shipped;

    /// <summary>Whether the workshop is at work, or its part waits or is being fetched.</summary>
    public abstract bool Started { get; }

    /// <summary>Whether the part is finished and waits.</summary>
    public abstract bool Ready { get; }

    /// <summary>Whether a drone has lifted the part. Stays true after it has set the part down, until it flies home.</summary>
    public abstract bool CargoLifted { get; }

    /// <summary>Whether the bays may be paid.</summary>
    public virtual bool TakesOrders => !Started && !Shipped;

    /// <summary>Whether the part is finished and the building opens for it.</summary>
    protected virtual bool Opening => false;

    /// <summary>Whether a drone fetches the part: from when it sets out until it has set the part down and flies home.</summary>
    public abstract bool HandingOver { get; }

    /// <summary>Name under which the party's statistics note that the part is finished.</summary>
    protected abstract string FinishedEvent { get; }
    protected abstract WorkshopBay[] Bays { get; }

    /// <summary>Height in pixels just below the lowest price, up to which snow and pollen may lie here.</summary>
    public float LowestPriceY
    {
        get
        {
            float lowest = float.PositiveInfinity;
            foreach (var bay in Bays) lowest = Math.Min(lowest, bay.Pay.PriceFoot);
            return lowest;
        }
    }

    /// <summary>Builds a workshop at x; returns null if that is NaN, which means that the world has no place for it.</summary>
    protected static T Create<T>(string name, SceneObject parent, float x) where T : RocketWorkshop, new()
    {
        if (float.IsNaN(x)) return null;
        var shop = new SceneObject(name, parent).Add<T>();
        shop.X = Maths.Round(x);
        shop.TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        shop.Build();
        return shop;
    }

    /// <summary>Makes everything that stands in the workshop, once it has its place.</summary>
    protected abstract void Build();

    /// <summary>
    /// Returns what is saved of the workshop. A part that is half made isn't: its price is given back, and the robots that it
    /// used up are added to the list.
    /// </summary>
    public RocketFactorySave Capture(List<RobotSave> robots)
    {
        var s = new RocketFactorySave { ready = Opening || Ready || HandingOver && !CargoLifted };
        foreach (var bay in Bays)
        {
            bool refund = !s.ready && !HandingOver && (bay.Taken || bay.Spent != null);
            s.pay.Add(bay.Pay.Energy + (refund ? bay.Pay.Cost : 0));
            if (refund && bay.Spent != null) robots.Add(bay.Spent);
        }
        return s;
    }

    public void Restore(RocketFactorySave s)
    {
        if (s == null) return;
        for (int i = 0; i < Bays.Length && i < s.pay.Count; i++) Bays[i].Pay.Energy = Math.Max(0, s.pay[i]);
        if (s.ready) MakeReady();
    }

    /// <summary>Tells the party's statistics if the part is finished, unless this workshop stands on a test stand.</summary>
    public void NoteFinished()
    {
        if (!Ready || World.I.Alive() is not { StatsHere: true } w) return;
        if (this == w.RocketHive || this == w.RocketCarousel || this == w.RocketSmelter) GameStats.Mark(FinishedEvent);
    }

    /// <summary>Puts the finished part where drones fetch it, without the show.</summary>
    protected abstract void MakeReady();

    protected override void OnGone()
    {
        foreach (var bay in Bays) FactoryCall.Drop(bay?.Order);
    }
}
