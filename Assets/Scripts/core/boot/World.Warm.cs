namespace Tarnwel;

// The boot's last steps: the party begins, and whatever would make a frame late is done once while nobody plays yet.
public partial class World
{
    /// <summary>
    /// World place at which effects are played once in advance. It is far from all play, and from the ground that the effect
    /// designer shows: in a game that is paused at once, these effects stay standing here.
    /// </summary>
    static readonly Vector2 OUT_OF_SIGHT = new(120_000, 40);

    void StartPlay()
    {
        BeginParty();
        KeyShows();
        SnapCamera(HeroX, zoom: false);
        SettleLight();
        UpdateVisuals();
        KeyShowsLate();
        if (!IsNight && resume == null) fauna.Dawn();
        if (workshopDemo == WorkshopShow.DOME && Workshop.Lives() && KeysAreNew) SpawnDomeGuests();
        if (Bot.Requested) Object.Add<Bot>();
        FreePenGround();
        BuildSpotAtlas();
        foreach (var walker in Walkers(all: true)) SecretWalls.Warm(walker.Kind);
        SecretWalls.WarmAstronaut();
        if (OutpostDepot.All.Count > 0) OutpostBuild.Warm();
        if (Veiled && LitMaterial.Lives()) WarmDeaths();
        if (Veiled) Fireworks.Warm();
        // The first achievement's card and the menus need a font that is loaded by being asked for.
        if (Veiled) _ = Fonts.Menu;
        if (Veiled) Gravel.Bake();
        if (Veiled) SaveGame.Warm(Capture());
        Tarnwel.Oxygen.Warm();
        // The first puff of dust paints the clouds that all others use.
        Motes.Emit(OUT_OF_SIGHT, vel: default, life: 0.1f, Color.White, size: 1, Motes.Look.Puff);
        GC.Collect();
    }

    /// <summary>Plays every kind of death once, out of sight.</summary>
    public void WarmDeaths()
    {
        if (Tex.Maybe("leech") is not { Length: > 0 } leech)
        {
            Log.Warn("Общая смерть не прогрета: нет листа-образца");
            return;
        }
        // The model is as big as the biggest creature and has as many pictures, each of which is cut to pieces, so that no death in
        // a fight needs more memory than there is by then.
        const int PICTURES = 4;
        var model = new SceneObject("DemiseWarm", Stage) { Position = OUT_OF_SIGHT, Scale = new(4) };
        for (int i = 0; i < PICTURES; i++)
        {
            var picture = model.Add<SpriteRenderer>();
            (picture.Sprite, picture.Material) = (leech[0], LitMaterial);
        }
        string took = "";
        foreach (var harm in Enum.GetValues<Harm>())
        {
            long from = Time.Ticks;
            Demise.Play(model, harm, OUT_OF_SIGHT, floor: 0);
            took += $" {harm} {MsSince(from):0} мс";
        }
        long smoke = Time.Ticks;
        DemiseSmoke.Warm(farX: 2 * OUT_OF_SIGHT.X);
        Log.Info($"Общая смерть прогрета:{took} · поля дыма {MsSince(smoke):0} мс");
        model.Discard();
    }

    /// <summary>Draws the sky once behind the loading screen; returns false if there is no such screen or no sky.</summary>
    bool WarmSky()
    {
        if (!Veiled || !sky.Lives()) return false;
        UpdateCloudSun();
        SkyReal.Frame(skyMat, skySr, sky.Scale, camX, dt: 0.016f, slot: 0, window: new(0, 0, 1, 1));
        return true;
    }
}
