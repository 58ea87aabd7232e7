namespace Tarnwel;

// The hero above the ground again. He is a walker, a creature, a walker, another creature, and then a walker for good.
public partial class OutpostTrip
{
    /// <summary>Index of the last form, the walker for good.</summary>
    const int LAST_FORM = 4;

    /// <summary>
    /// Seconds from the burst to the first form, of the glitch after a change, and from the last change to the end.
    /// </summary>
    const float APPEAR = 0.25f, GLITCH_LEN = 0.32f, END_AFTER = 2.4f;

    /// <summary>Sorting orders within the hero's band, counted from its lowest.</summary>
    const int L_PUPPET = 4, L_MORPH = 13;

    /// <summary>Seconds after the burst at which each form begins.</summary>
    readonly float[] formAt = new float[LAST_FORM + 1];

    /// <summary>The creatures to choose from: smaller ones for a hero whose time ran out under the ground.</summary>
    IReadOnlyList<PortalForms.Form> forms = PortalForms.Big;

    /// <summary>Number of the current form, 0 to <see cref="LAST_FORM"/>, not an index in "forms"; −1 before the first.</summary>
    int formNow = -1;

    /// <summary>Indices in <see cref="forms"/> of the two creatures that the hero becomes.</summary>
    internal int formA, formB;

    /// <summary>The current creature, and the one before, which the glitch still shows in turn with the walker.</summary>
    PortalPuppet puppet, oldPuppet;

    /// <summary>Whether the hero has all his controls and his beam back.</summary>
    bool released;

    /// <summary>The creature that the player is now; null for none.</summary>
    public PortalPuppet Puppet => puppet.Alive();

    /// <summary>World x of the hero, in whatever form he is.</summary>
    float HeroX => puppet.Lives() ? puppet.X : hero.X;

    /// <summary>Whether the hero is a creature in this form.</summary>
    public static bool Creature(int form) => form is 1 or 3;

    /// <summary>Lets the hero burst out of the ground, under which he has travelled as a clot. Nothing is hit.</summary>
    void Hit()
    {
        var w = World.I;
        (step, hitT, x, y, vx) = (Step.Rise, t, w.HoldX(x), 0, 0);
        (hero.X, hero.AutoTo) = (x, float.NaN);
        PlanForms();
        w.ClearViewTarget(this);
        op.Sleep();
        w.Shake(amp: 3, time: 0.35f, x, swell: false);
        Sfx.At("outpost_trip_hit", x);
        SeedFountain();
        Log.Info(op.Line($"место {seat} вышло у {Maths.RoundInt(x)}{(timedOut ? " (время вышло, плата сгорела)" : "")}"));
        GameTrace.Ev(TRACE, $"выход {seat} {Maths.RoundInt(x)}");
    }

    /// <summary>Chooses the two creatures, and plans when each form begins.</summary>
    void PlanForms()
    {
        forms = PortalForms.For(timedOut);
        formA = PortalForms.Roll(forms, except: -1);
        formB = PortalForms.Roll(forms, except: formA);
        ReadOnlySpan<float> lasts = [Cfg.heroFirst, Cfg.creatureFirst, Cfg.heroBetween, Cfg.creatureSecond];
        formAt[0] = APPEAR;
        for (int i = 0; i < LAST_FORM; i++) formAt[i + 1] = formAt[i] + Math.Max(lasts[i], 0);
    }

    /// <summary>Walks the hero, and changes his form when it is time.</summary>
    void Rise(float dt)
    {
        int due = LAST_FORM;
        while (due >= 0 && t - hitT < formAt[due]) due--;
        bool changes = due != formNow, morphWant = changes && due >= 1 && Cfg.morphTime > 0;
        if (morphWant) morph.TakeFrom(LookLayers(), HeroX);
        if (changes) ChangeForm(due);
        if (puppet.Lives())
        {
            puppet.Step(dt, Dir);
            (hero.X, hero.Facing) = (puppet.X, puppet.Facing);
        }
        if (morphWant) MorphTo();
        if (oldPuppet.Lives() && t - hitT - formAt[formNow] >= GLITCH_LEN) oldPuppet.Object.Discard();
    }

    void ChangeForm(int form)
    {
        oldPuppet.Alive()?.Object.Discard();
        (formNow, oldPuppet, puppet) = (form, puppet, null);
        if (oldPuppet.Lives()) (hero.X, hero.Facing) = (oldPuppet.X, oldPuppet.Facing);
        hero.AutoTo = float.NaN;
        hero.Hold(Creature(form));
        if (Creature(form))
            puppet = PortalPuppet.Make(Object, forms[form == 1 ? formA : formB], hero.X, hero.Facing, hero.Band + L_PUPPET);
        else hero.WalkOnly = form != LAST_FORM;
        released = form == LAST_FORM;
        if (released) hero.Plug(OFFLINE);
        Sfx.At("outpost_trip_form", hero.X);
        GameTrace.Ev(TRACE, $"облик {seat} {form}");
    }

    /// <summary>
    /// Lets the pixels fly to the new look. A hidden walker is shown for the moment in which its pixels are taken.
    /// </summary>
    void MorphTo()
    {
        bool peek = !puppet.Lives() && !heroShown;
        if (peek) hero.ShowBody(on: true);
        if (LookLayers().Count > 0) morph.TakeTo(layers, HeroX, t, Cfg.morphTime, hero.Band + L_MORPH);
        if (peek) hero.ShowBody(on: false);
    }

    /// <summary>Returns the pictures of the hero's current form.</summary>
    List<SpriteRenderer> LookLayers()
    {
        layers.Clear();
        if (puppet.Lives()) puppet.Layers(layers);
        else hero.AllLayers(layers);
        return layers;
    }

    /// <summary>Ends the trip. The haze may outlast it, and then clears by itself.</summary>
    void Finish()
    {
        screen.Alive()?.Linger((t - hitT) / HazeSeconds, HazeSeconds - (t - hitT));
        Object.Discard();
    }
}
