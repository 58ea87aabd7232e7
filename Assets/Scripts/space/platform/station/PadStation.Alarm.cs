namespace Tarnwel;

// The siren, six blinkers on mast and post, and the blight flashing hot.
public sealed partial class PadStation
{
    /// <summary>
    /// Seconds for which the blight is lit, and then for which it isn't: first BLINK, then less, down to BLINK_FAST after QUICKEN
    /// seconds of the rocket's flight.
    /// </summary>
    const float BLINK = 0.25f, BLINK_FAST = 0.05f, QUICKEN = 1.2f;

    /// <summary>Size of a blinker in pixels.</summary>
    const int ALARM_SIZE = 4;

    /// <summary>Seconds by which each blinker is ahead of the one before, so that they don't flash together.</summary>
    const float BLINKER_SEED = 0.37f;

    /// <summary>The blinkers' places, in pixels from the left and the top of their sheets.</summary>
    static readonly (int X, int Y)[] MAST_ALARM = [(108, 213), (101, 115), (100, 29), (123, 299)],
        POST_ALARM = [(8, 260), (29, 261)];

    bool alarm;

    /// <summary>Number of times that the blight has gone on or off, with fractions.</summary>
    float blinkPhase;
    Mover.Pin[] alarmPins;

    public void Alarm(bool on) => alarm = on;

    void AlarmTick(float dt)
    {
        if (!alarm) return;
        Sfx.Hold(root, "station_alarm", MastX, y: MastMidY);
        blinkPhase += dt / (mode == Mode.Fly ? Maths.Lerp(BLINK, BLINK_FAST, flyT / QUICKEN) : BLINK);
        blight?.Pulse(Maths.FloorInt(blinkPhase) % 2 == 0);
    }

    void AlarmBlinkers()
    {
        for (int i = 0; i < MAST_ALARM.Length + POST_ALARM.Length; i++)
        {
            bool onPost = i >= MAST_ALARM.Length;
            var at = onPost
                ? SheetAt(PostX, POST_W, POST_H, POST_ALARM[i - MAST_ALARM.Length], down: 1)
                : SheetAt(MastX, MAST_W, MAST_H, MAST_ALARM[i], down: 2);
            if (Cheats.Move) at += AlarmPin(i, onPost, at);
            int order = (onPost ? post : mast).Order;
            if (alarm) Blinker.Draw(at, order, Blinker.ALARM, ALARM_SIZE, BLINKER_SEED * i, call: false);
            else Blinker.DrawOff(at, order, ALARM_SIZE);
        }
    }

    /// <summary>Returns the place in the world of a blinker on the picture of the mast or the post.</summary>
    /// <param name="down">Pixels from the blinker's point in the sheet down to its foot.</param>
    Vector2 SheetAt(float middle, int w, int h, (int X, int Y) point, int down) =>
        new(Maths.Round(middle) - w / 2 + point.X, Maths.Round(padTop) + h - point.Y - down);

    /// <summary>Lets a developer drag the blinker, and returns by how much he has moved it.</summary>
    Vector2 AlarmPin(int i, bool onPost, Vector2 at)
    {
        alarmPins ??= new Mover.Pin[MAST_ALARM.Length + POST_ALARM.Length];
        var pin = alarmPins[i] ??= NewPin(onPost ? i - MAST_ALARM.Length : i, onPost);
        (pin.At, pin.Size) = (at, new(Blinker.Width(ALARM_SIZE), ALARM_SIZE));
        Mover.Offer(pin);
        return pin.Nudge;
    }

    Mover.Pin NewPin(int n, bool onPost)
    {
        var (x, y) = (onPost ? POST_ALARM : MAST_ALARM)[n];
        return new()
        {
            Name = onPost ? $"мигалка сканера {n + 1} (POST_ALARM[{n}])" : $"мигалка мачты {n + 1} (MAST_ALARM[{n}])",
            Orbit = true,
            Sheet = nudge => $"{x + Maths.RoundInt(nudge.X)}, {y - Maths.RoundInt(nudge.Y)}",
        };
    }
}
