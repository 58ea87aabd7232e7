namespace Tarnwel;

// The stand's buttons: they fly the drone, have it fetch the parts one by one, and show the whole rocket on the tower or clear it.
public sealed partial class RocketStand
{
    const int PANEL_ORDER = 11;

    /// <summary>Minimum pixels from the screen's upper edge, and from the cheat bar, to the buttons.</summary>
    const float TOP = 44, BELOW_BAR = 8;

    /// <summary>X at which the drone puts down the dome, the cabin and the engine that it has fetched.</summary>
    const float DROP_AT = 760, CAB_DROP_AT = 900, ENG_DROP_AT = 1040;

    /// <summary>In pixels: half the width of the tower and of a part, and the room that the drone leaves beside them.</summary>
    const float TOWER_HALF = 168, PART_HALF = 60, LAND_GAP = 16;

    UiObject panel;
    UiRow row;

    void BuildPanel()
    {
        var canvas = Canvas.Make("RocketStandPanel", PANEL_ORDER, Object);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        panel = (UiObject)canvas.Object;
        row = UiRow.Make(panel, "rocket");
        row.Add("Дрон: на площадку", () => Fly(heavy.PadSpot));
        row.Add("Дрон: к вышке", () => Land(TOWER_AT, TOWER_HALF));
        row.Add("Забрать купол", Pickup);
        row.Add("Забрать кабину", PickupCabin);
        row.Add("Купель: пуск", () => smelter.Launch());
        row.Add("Забрать двигатель", PickupEngine);
        row.Add("Сборка: показ вышки", () => assembly.Preview());
        row.Add("Сборка: заново", () => assembly.Reset());
        foreach (var (_, name, x) in PARTS) row.Add("Дрон: " + name, () => Land(x, PART_HALF));
        panel.Active = false;
    }

    protected override void OnFrame()
    {
        panel.Active = IsOpen;
        if (IsOpen) row.Place(-Math.Max(TOP, CheatBar.Bottom + BELOW_BAR));
    }

    /// <summary>
    /// Whether the drone fetches a part. If it were sent elsewhere then, the workshop would wait for it forever.
    /// </summary>
    bool Fetching => hive.HandingOver || carousel.HandingOver || smelter.HandingOver;

    void Fly(Vector2 to)
    {
        if (Fetching) Log.Info("Полигон ракеты: дрон занят");
        else heavy.FlyTo(to);
    }

    void Land(float x, float half) => Fly(heavy.SpotBeside(x, half, LAND_GAP));

    /// <summary>Has the drone fetch the dome. CARGO, PART and PAD_CLAMP are sorting orders.</summary>
    void Pickup()
    {
        if (Fetching || !hive.Pickup(heavy, DROP_AT, CARGO, PART, PAD_CLAMP, dropY: 0, delivered: null))
            Log.Info("Полигон ракеты: купол ещё не готов или дрон занят");
    }

    void PickupCabin()
    {
        if (Fetching || !carousel.Pickup(heavy, CAB_DROP_AT, CARGO, PART, PAD_CLAMP, dropY: 0, delivered: null))
            Log.Info("Полигон ракеты: кабина ещё не готова или дрон занят");
    }

    void PickupEngine()
    {
        if (Fetching || !smelter.Pickup(heavy, ENG_DROP_AT, CARGO, PART, dropY: 0, delivered: null))
            Log.Info("Полигон ракеты: двигатель ещё не готов или дрон занят");
    }
}
