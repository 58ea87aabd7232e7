namespace Tarnwel;

// Weather and the dome: lightning strikes near it, storms pelt it, acid eats the glass and colours it.
public partial class TreeCore
{
    /// <summary>Pixels from the tree within which lightning harms the dome; seconds for which the dome then trembles.</summary>
    const float BOLT_REACH = 150, BOLT_SHAKE = 0.5f;

    /// <summary>Strength of acid rain from which on it acts on the tree and its dome.</summary>
    const float ACID_RAIN = 0.15f;

    /// <summary>Seconds in which the glass takes on the acid's colour, and loses it after the rain.</summary>
    const float ACID_IN = 2.5f, ACID_OUT = 6;
    static readonly Color ACID_MIST = new(0.6f, 0.95f, 0.35f);

    /// <summary>How far the glass has taken the acid's colour, 0 to 1.</summary>
    float acidK;

    /// <summary>
    /// acidBite, stormT: seconds of acid rain, and of a storm at full strength, until the dome is damaged again; in other weather
    /// they stand still. hissT: seconds of acid rain until the next hiss. boltT: seconds for which the dome still trembles.
    /// </summary>
    float acidBite = 9, stormT = 8, hissT, boltT;

    /// <summary>The weather whose lightning the tree listens to.</summary>
    Weather heard;

    /// <summary>Colour of the whole dome, not only of its cracks.</summary>
    Color CrackTint => Color.Lerp(Color.White, Weather.ACID, acidK);

    protected override void OnShow() => Listen(Weather.I.Alive());
    protected override void OnHide() => Listen(null);

    /// <summary>Heeds this weather's lightning instead of the last one's; null for none.</summary>
    void Listen(Weather weather)
    {
        if (heard.Lives()) heard.Strike -= OnBolt;
        heard = weather;
        if (heard.Lives()) heard.Strike += OnBolt;
    }

    void OnBolt(Vector2 at, Entity target)
    {
        if (DomeLevel < 1 || Freed || Math.Abs(at.X - X) > BOLT_REACH) return;
        HitDome(GameConfig.I.weather.boltDomeDamage);
        boltT = BOLT_SHAKE;
    }

    /// <summary>Lets the weather act on the tree and its dome.</summary>
    void Sky(float dt)
    {
        var weather = Weather.I.Alive();
        bool acid = weather is { Kind: Weather.RainKind.Acid, Rain: > ACID_RAIN };
        if (acid && DomeLevel > 0 && !Freed) Corrode(dt);
        if (weather is { Striking: true }) Pelt(weather.Storm * dt);
        Etch(acid, dt);
        DrinkRain(weather, dt);
        // Acid rain makes the tree thirsty twice as fast.
        Thirst(acid ? 2 * dt : dt, dt);
    }

    void Corrode(float dt)
    {
        acidBite -= dt;
        if (acidBite <= 0)
        {
            acidBite = Dice.Range(7f, 13f);
            HitDome(GameConfig.I.weather.acidDomeDamage);
        }
        hissT -= dt;
        if (hissT > 0 || !World.I.Lives()) return;
        hissT = SharedRandom.Range(0.04f, 0.1f);
        World.I.AcidHiss(new(X + SharedRandom.Range(-86f, 86f), DeckY + SharedRandom.Range(0.15f, 0.95f) * DomeHeight));
    }

    /// <summary>Lets a storm damage the dome from time to time.</summary>
    /// <param name="passed">Length of the frame in seconds; less in a weaker storm.</param>
    void Pelt(float passed)
    {
        stormT -= passed;
        if (stormT > 0) return;
        stormT = Dice.Range(6f, 14f);
        HitDome(GameConfig.I.weather.stormDomeDamage);
    }

    /// <summary>Colours the glass yellow-green in acid rain, and hangs a mist about it.</summary>
    void Etch(bool acid, float dt)
    {
        acidK = Maths.Toward(acidK, acid ? 1 : 0, dt / (acid ? ACID_IN : ACID_OUT));
        if (!domeSr.Lives()) return;
        domeSr.Color = domeOldSr.Color = CrackTint;
        if (DomeLevel < 1 || acidK <= 0.01f || Freed || !Plinth.Lives() || Painter.I is not { } p) return;
        float breath = 0.75f + 0.25f * Maths.Sin(1.3f * WorldTime.Now), high = DomeHeight;
        p.Haze(new(X, DeckY + 0.5f * high), 92, 0.55f * high, ACID_MIST.WithAlpha(breath * acidK * 0.48f), Plinth.Band - 2);
        p.Haze(new(X, DeckY + 0.8f * high), 60, 0.3f * high, ACID_MIST.WithAlpha((1.75f - breath) * acidK * 0.36f),
            Plinth.Band - 2);
    }

    /// <summary>
    /// Moves the dome: it jumps while the oxygen boils, unless a gardener's door is cut in it, and trembles after lightning.
    /// </summary>
    void JoltDome()
    {
        if (!domeSr.Lives()) return;
        if (boltT > 0) boltT -= Time.Delta;
        // The dome sways by three pixels for each second that is left.
        float tremble = boltT > 0 ? boltT * Maths.Sin(54 * WorldTime.Now) * 3 : 0;
        var jolt = portalCut > 0.01f ? default : oxyWait.Jolt;
        var glass = domeSr.Object;
        // After the last jump the dome is put back once; then its height is left alone.
        bool moved = jolt != default || jolted;
        glass.LocalPosition = new(Maths.Round(jolt.X + tremble), moved ? jolt.Y + DeckY - DOME_SUNK : glass.LocalPosition.Y);
        gasSr.Object.LocalPosition = crackSr.Object.LocalPosition = glass.LocalPosition;
        jolted = jolt != default;
    }
}
