namespace Tarnwel;

/// <summary>
/// Emotes that the two players send each other from a fan above the walker. The fan belongs to the player's controls and so to
/// the shared game; what is drawn here follows this machine's views and changes nothing.
/// </summary>
[NotSaved("эмоции: живут секунды и на игру не влияют")]
[RunOrder(AFTER_CAMERAS)]
public sealed partial class CoopEmotes : Component
{
    /// <summary>Place in the order of updates, after the cameras.</summary>
    const int AFTER_CAMERAS = 1000;

    /// <summary>Seconds in which an emote dissolves, and after which one that never arrives is dropped.</summary>
    const float STEAM_T = 0.6f, LOST = 12;

    /// <summary>The emotes, in the order of the fan and of the sheet "ui_emote".</summary>
    [Lasting("каталог эмоций: данные игры, мир их не меняет")]
    public static readonly string[] Kinds = ["px_heart", "px_laugh", "px_like", "px_dislike", "px_devil", "px_cool"];

    [Party] public static CoopEmotes I;

    /// <summary>For each player the emote that he has sent.</summary>
    readonly Shown[] shown = [new(), new()];
    readonly Fan[] fans = [new(), new()];

    static GameConfig.CoopCfg Cfg => GameConfig.I.coop;

    public static void Step(World w)
    {
        if (!I.Lives()) I = new SceneObject("CoopEmotes", w.Object).Add<CoopEmotes>();
        foreach (var seat in Seat.All)
        {
            seat.Input.StepFan(May(w, seat), WorldTime.Now, Cfg.emoteHold, Cfg.emoteIdle, Kinds.Length);
            if (seat.Input.TakeEmote() is >= 0 and var kind) I.Send(seat.Index, kind);
        }
    }

    /// <summary>Whether a player may open his fan now.</summary>
    static bool May(World w, Seat seat) =>
        Seat.Two && !w.GameOver && w.ScreenSeat != seat.Index && !w.MenuHoldsWorld && !Halt.WorldPaused &&
        seat.Hero.Alive() is { Machine: true, Offline: false, InCutscene: false };

    /// <summary>Whether this machine shows a player's fan. Over the network each player sees only his own.</summary>
    static bool OwnFan(int seat) => !World.NetSolo || seat == World.OwnSeat;

    void Send(int seat, int kind)
    {
        var (emote, fan) = (shown[seat], fans[seat]);
        emote.Begin(kind);
        // The emote starts at the fan. In a shared view its place is read from the partner's entry; the sender's entry is for
        // when the shared view splits in two.
        for (int key = 0; key < Seat.MAX; key++)
            if (fan.View == SHARED || fan.View == seat && key == seat) emote.In[key] = new() { Pos = fan.At, Placed = true };
        if (OwnFan(seat)) Sfx.Ui("coop_emote_send");
        Log.Info($"Эмоция: место {seat} — {Kinds[kind]}");
    }

    protected override void OnLate()
    {
        bool two = World.I.Lives() && Seat.Two;
        for (int seat = 0; seat < Seat.MAX; seat++)
            if (two) UpdateFan(seat);
            else (shown[seat].Kind, fans[seat].Open, fans[seat].WasOpen) = (NONE, 0, false);

        bool seen = (Seen(seat: 0) || Seen(seat: 1)) && MakeReady();
        if (canvas != null) canvas.Object.Active = seen;
        if (!seen) return;
        FindViews();
        for (int seat = 0; seat < Seat.MAX; seat++) Fly(seat);
        foreach (var view in views.AsSpan(0, viewCount)) Draw(view);
        foreach (var emote in shown) emote.Grow(Time.Delta);
        foreach (var pool in pools) pool.EndFrame();
    }

    /// <summary>Whether a player's emote or his fan is to be drawn.</summary>
    bool Seen(int seat) => shown[seat].Kind != NONE || fans[seat].Open > SHUT;

    void Draw(in View view)
    {
        for (int seat = 0; seat < Seat.MAX; seat++)
            if (fans[seat].Open > SHUT && OwnFan(seat) && (view.Key == seat || view.Key == SHARED)) Cells(seat, view);
        for (int seat = 0; seat < Seat.MAX; seat++)
            if (shown[seat].Kind != NONE) Emote(seat, view);
    }
}
