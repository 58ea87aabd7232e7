namespace Tarnwel;

/// <summary>A cocoon or a fallen satellite invites a hero whom it could give energy: a faint beam grows toward him.</summary>
public sealed class EnergyHint : Component
{
    /// <summary>Minimum distance in pixels from the hint's end to the hero's mast.</summary>
    const float SHORT_OF_TIP = 6;

    /// <summary>Pixels of the longest hint, and of the shortest that is drawn.</summary>
    const float LENGTH = 20, SHORTEST = 4;

    /// <summary>FADE: opacity of the hint's beam. CRYSTAL: opacity of the crystals in it.</summary>
    const float FADE = 0.35f, CRYSTAL = 0.7f;

    /// <summary>Rates per second at which the hint appears and fades, and at which it makes way for the real beam.</summary>
    const float GROW = 0.9f, MAKE_WAY = 3;

    Entity source;

    /// <summary>How far the hint has grown toward each seat's hero, from 0 to 1.</summary>
    readonly float[] reach = new float[Seat.MAX];

    /// <summary>How far the beam's crystals and the grains between them have moved on, 0 to 1.</summary>
    float phase;

    public static EnergyHint Attach(Entity from)
    {
        var hint = from.Object.Add<EnergyHint>();
        hint.source = from;
        return hint;
    }

    protected override void OnLate()
    {
        phase = Maths.Repeat(phase + Time.Delta * 0.5f, 1);
        for (int seat = 0; seat < Seat.MAX; seat++) Invite(HeroOf(seat), ref reach[seat]);
    }

    static Protagonist HeroOf(int seat)
    {
        if (!World.I.Lives() || !World.InWorld(seat)) return null;
        return seat == 0 ? World.I.Protagonist : Seat.Second.Hero;
    }

    void Invite(Protagonist hero, ref float grown)
    {
        bool beamed = hero.Lives() && hero.BeamTarget == source;
        float pace = beamed ? MAKE_WAY : GROW;
        grown = Maths.Toward(grown, !beamed && Wanted(hero) ? 1 : 0, pace * Time.Delta);
        if (grown > 0.001f && hero.Lives() && source.Lives()) Draw(hero.MastTip, grown);
    }

    /// <summary>Whether the hero could take energy from this source now.</summary>
    bool Wanted(Protagonist hero) =>
        hero.Lives() && hero.Steered && hero.Candidate == source && source.Lives() && source.CanSupply() && hero.CanTakeEnergy;

    void Draw(Vector2 to, float grown)
    {
        var from = source.BeamAnchor();
        float way = Vector2.Distance(from, to), length = Math.Min(way - SHORT_OF_TIP, LENGTH);
        if (length < SHORTEST) return;
        var end = from + (to - from) / way * length;
        // Above 0.99 the beam would flare as if it had arrived.
        Flash.Beam(from, end, Entity.ENERGY, phase, Entity.ORDER_OVERLAY, Ease.Smooth(grown) * 0.98f, FADE, CRYSTAL);
    }
}
