/*
 * Animates wrecks on the stage according to the current shape: a crawling body with its arm and
 * electricity, a drill, a torch's flame, and sparks. For a shape with an aura, CrawlDemo has to
 * run before DrawEffects, because Crackle reads the demo's body and shift. DrawEffects then draws
 * with a shared pool of quads and steps the motes, which the aura and the torch both add to.
 */
namespace Tarnwel;

// Wrecks on the stage: crawlers crawl and crackle, a drill and a torch go on, and sparks fall.
public sealed partial class UnitForge
{
    /// <summary>How the chosen crawling wreck moves, and the electricity on it.</summary>
    Crawler.Demo demo;
    CrawlerAura aura;

    /// <summary>Names of the wrecks' sheets for which demo and aura were made.</summary>
    string demoOf, auraOf;
    SpriteRenderer demoBody, demoArm, demoDrill;

    /// <summary>Seconds until the torch throws its next spark.</summary>
    float torchT;

    void CrawlDemo(float dt)
    {
        // Made anew only when the sheet's name changes, so that the movement carries on from frame
        // to frame.
        if (demo == null || demoOf != shape.Aura) (demoOf, demo) = (shape.Aura, new(shape.AuraWeapon));
        demoBody = demoBody.Alive() ?? StagePart("crawler");
        demoArm = demoArm.Alive() ?? StagePart("crawler arm");
        whole.Enabled = false;
        demo.Tick(dt, mode == Mode.Walk);
        (demoBody.Enabled, demoBody.Sprite, demoBody.Color) = (true, demo.Body, demo.Tint);
        demoBody.Object.LocalPosition = new(demo.Shift, 0);
        (demoArm.Enabled, demoArm.Sprite, demoArm.Color) = (demo.Arm != null, demo.Arm, demo.Tint);
        demoArm.Order = demo.ArmFront ? 1 : -1;
        demoArm.Object.LocalPosition = demo.ArmAt;
    }

    void DrawEffects(float dt)
    {
        quadsUsed = 0;
        if (!string.IsNullOrEmpty(shape.Aura)) Crackle(dt);
        else if (demo != null)
        {
            // Without a demo, CrawlDemo starts afresh when a crawler is next shown.
            demo = null;
            demoBody.Enabled = demoArm.Enabled = false;
        }
        Drill();
        if (shape.Torch) Torch(dt);
        for (int i = 0; i < MOTES; i++) TickMote(ref motes[i], dt);
        // Quads left over from a fuller frame would stay visible: if 12 are used now, those from
        // index 12 on are switched off.
        for (int i = quadsUsed; i < QUADS && quads[i].Lives(); i++) quads[i].Enabled = false;
    }

    void Crackle(float dt)
    {
        if (aura == null || auraOf != shape.Aura)
        {
            auraOf = shape.Aura;
            // The callbacks read the field demo when they are called, so the electricity follows
            // the body's present shift.
            aura = new(shape.AuraWeapon)
            {
                Cell = p => new(p.X + demo.Shift - 0.5f, p.Y - 0.5f),
                Px = (at, color, layer) => Quad(at, Vector2.One, color, layer + 1),
                Line = (a, b, color, layer) => PixLine(a, b, color, layer + 1),
                Spark = (at, speed, life, color) => AddMote(new()
                {
                    At = at, Vel = speed, Life = life, Color = color,
                    Fall = CrawlerAura.SPARK_FALL, Drag = CrawlerAura.SPARK_DRAG, Twinkle = CrawlerAura.SPARK_TWINKLE,
                }),
            };
            aura.Build(demo.Body);
        }
        aura.Tick(dt, (float)Time.RealNow, power: 1);
    }

    void Drill()
    {
        // CrawlDemo switches whole off, and the drill goes with it.
        bool drills = shape.Drill && whole.Enabled;
        if (drills)
        {
            demoDrill = demoDrill.Alive() ?? StagePart("wreck drill");
            demoDrill.Sprite = Wreck.DrillSprite();
            demoDrill.Object.LocalPosition = whole.Object.LocalPosition + Wreck.DRILL_AT;
        }
        if (demoDrill.Lives()) demoDrill.Enabled = drills;
    }

    void Torch(float dt)
    {
        var flame = Wreck.NOZZLE + new Vector2(0, 2);
        // Two sines out of step keep flicker between 0.1 and 1, so the wide glow's alpha runs from
        // 0.028 to 0.28.
        float now = (float)Time.RealNow, flicker = 0.55f + 0.25f * Maths.Sin(17 * now) + 0.2f * Maths.Sin(5.3f * now);
        Blob(flame, 9, Wreck.TORCH_GLOW.WithAlpha(0.28f * flicker));
        Blob(flame, 4, new(0.9f, 0.98f, 1, 0.35f * flicker));
        torchT -= dt;
        if (torchT > 0) return;
        torchT = Vary(0.25f, 1.1f);
        AddMote(new()
        {
            At = flame, Vel = new(Vary(-14, 14), Vary(10, 26)), Life = Vary(0.35f, 0.7f),
            Color = new(0.8f, 0.96f, 1, 0.9f), Fall = 60, Drag = 0.9f, Behind = true,
        });
    }
}
