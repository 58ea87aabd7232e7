namespace Tarnwel;

/// <summary>
/// What is left where a walker was blown apart: the leg that still stands, and the pieces that fly off. They lie there
/// until there is a new walker, and then crumble.
/// </summary>
[NotSaved("обломки развалин героя: после подъёма партии он ползёт без них")]
public partial class HeroScrap : Entity
{
    /// <summary>Share of its difference from dead metal that the scrap's colour loses per second.</summary>
    const float DARKEN = 1.6f;

    /// <summary>Seconds for which the standing leg smokes.</summary>
    const float SMOKE_FOR = 12;

    /// <summary>Seconds in which the scrap crumbles.</summary>
    const float CRUMBLE_TIME = 0.8f;

    /// <summary>Pixels by which the crumbling scrap sinks.</summary>
    const float CRUMBLE_SINK = 4;

    /// <summary>Number of the props' sorting bands. Each new piece of scrap takes the next one.</summary>
    const int SLOTS = 80;

    static readonly Color DEAD = new(0.45f, 0.45f, 0.5f);

    /// <summary>True for each piece that flies off, not only the leg that the code calls an arm; false for the leg that stands.</summary>
    bool isArm;
    int facing = 1;

    /// <summary>Seconds: the scrap's age, how long it has crumbled (−1 before), and until it smokes again.</summary>
    float life, crumbleT = -1, smokeT;

    /// <summary>Whether the scrap is dead metal now: it darkens, and what stands smokes.</summary>
    bool cooling;
    Color tint = Color.White;

    public static HeroScrap Spawn(World w, string name) => new SceneObject(name, w.Stage).Add<HeroScrap>();

    void Dress(Sprite picture, int face)
    {
        facing = Maths.Side(face);
        TakeBand(BAND_PROP, SLOTS);
        MakeSprite(picture.Lives() ? [picture] : [], Band + L_MAIN).FlipX = facing < 0;
    }

    public void Crumble()
    {
        if (crumbleT >= 0) return;
        crumbleT = 0;
        World.I.GroundPuff(Pos + new Vector2(0, 3));
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta, gone = 0;
        life += dt;
        if (crumbleT >= 0)
        {
            crumbleT += dt;
            if (crumbleT >= CRUMBLE_TIME)
            {
                Object.Discard();
                return;
            }
            gone = Ease.Smooth(crumbleT / CRUMBLE_TIME);
        }
        if (cooling) tint = Color.Lerp(tint, DEAD, DARKEN * dt);
        if (isArm) Fly(dt, CRUMBLE_SINK * gone);
        else Stand(dt, CRUMBLE_SINK * gone);
        Paint(1 - gone);
        if (!isArm && cooling && life < SMOKE_FOR && crumbleT < 0) Smoke(dt);
    }

    /// <summary>Colours the scrap. The two pictures of a leg that buckles melt into each other without a gap.</summary>
    void Paint(float alpha)
    {
        if (!brace.Lives())
        {
            Spr.Color = tint.WithAlpha(alpha);
            return;
        }
        float left = 1 - blend;
        Spr.Color = tint.WithAlpha((1 - blend * blend * blend) * alpha);
        brace.Color = tint.WithAlpha((1 - left * left * left) * alpha);
    }

    void Smoke(float dt)
    {
        smokeT -= dt;
        if (smokeT > 0) return;
        smokeT = Vary(0.9f, 1.8f);
        World.I.MachinePuff(Pos + new Vector2(Vary(-8, 8), Vary(6, 14)), big: false);
    }
}
