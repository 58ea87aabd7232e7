using static Tarnwel.DayBoardData;

namespace Tarnwel;

// How the next lamp is lit, and the dot that marks the sol being lived.
public sealed partial class DayBoard
{
    /// <summary>Seconds after dawn at which the new lamp is lit, the dial's needle jumps, and the sequence ends.</summary>
    const float IGNITE_AT = 2.6f, DIAL_AT = 2.7f, DAWN_END = 4.5f;

    /// <summary>Seconds between two lamps that are lit late, after the board was busy at their dawns.</summary>
    const float CHASE_EVERY = 0.28f;

    /// <summary>Blinks of the dot that marks the current sol, before it stays lit.</summary>
    const int DOT_BLINKS = 6;

    /// <summary>Seconds of the dot's first blink, and how many times as long each further blink is.</summary>
    const float DOT_FIRST = 0.05f, DOT_GROW = 1.65f;

    /// <summary>Seconds that the dot stays dark after the dawn's lamp has been lit.</summary>
    const float DOT_AFTER = 0.55f;

    /// <summary>Seconds after which the dot has finished blinking.</summary>
    static readonly float DOT_FREEZE = DOT_FIRST * (Maths.Pow(DOT_GROW, DOT_BLINKS) - 1) / (DOT_GROW - 1);

    /// <summary>
    /// Seconds since the dawn's sequence began, until the next late lamp, and since the dot appeared; OFF when not running.
    /// </summary>
    float dawnT = OFF, chaseT = OFF, dotT = OFF;

    /// <summary>
    /// igniting: number of the small lamp that this dawn lights; −1 between dawns. dotLamp: number of the one on which the dot
    /// stands, or stood last while dotT is OFF.
    /// </summary>
    int igniting = -1, dotLamp = -1;

    /// <summary>
    /// In a demonstration, the number of lamps still to be lit for dawns at which the board was busy. In play the number of sols
    /// lived tells that.
    /// </summary>
    int owed;

    /// <summary>Whether all small lamps are lit, and a crest lamp is left to take their light.</summary>
    bool Brimming => small >= lamps && halves < HALVES;

    /// <summary>Shows that a new sol has begun: lights the next lamp, now or as soon as the board is free.</summary>
    public void Dawn()
    {
        if (overT >= 0) return;
        thermo.Dawn(demoMode != Demo.Off ? thermo.Shown + 1 : World.I.Alive()?.DifficultyIndex ?? thermo.Shown);
        if (transferT < 0 && !waitHero)
        {
            FinishDawn();
            if (small < lamps)
            {
                (dawnT, igniting) = (0, small);
                return;
            }
        }
        owed++;
    }

    /// <summary>Finishes at once a dawn or a transfer of light that is under way.</summary>
    void FinishDawn()
    {
        if (dawnT >= 0 && igniting >= small) small = igniting + 1;
        (dawnT, igniting) = (OFF, -1);
        if (transferT >= 0)
        {
            grains.Clear();
            transferT = OFF;
            if (Brimming) LightCrest();
            if (Behind && chaseT < 0) chaseT = CHASE_EVERY;
        }
        else if (Brimming) waitHero = true;
    }

    void DawnStep(float dt)
    {
        if (dawnT < 0) return;
        bool dark = dawnT < IGNITE_AT;
        dawnT += dt;
        if (dark && dawnT >= IGNITE_AT) Ignite(igniting, sparks: 5, life: 0.7f);
        if (dawnT >= DAWN_END) FinishDawn();
    }

    void LightOwedLamps(float dt)
    {
        if (dawnT >= 0 || transferT >= 0 || waitHero || overT >= 0) return;
        if (Behind && (chaseT -= dt) <= 0)
        {
            chaseT = CHASE_EVERY;
            if (small < lamps)
            {
                Ignite(small, sparks: 4, life: 0.6f);
                owed = Math.Max(0, owed - 1);
            }
            waitHero = Brimming;
        }
        if (!Behind) chaseT = OFF;
    }

    void Ignite(int lamp, int sparks, float life)
    {
        (small, hopT) = (lamp + 1, 0);
        Burst(Centre(lamp), sparks, BLUE[4], life);
    }

    /// <summary>
    /// Puts the dot on the lamp that this dawn is about to light, and once it is lit, after a pause, on the next one, where it
    /// blinks at first.
    /// </summary>
    void MoveDot(float dt)
    {
        if (overT >= 0 || transferT >= 0 || halfFlashT >= 0 || dawnT is >= IGNITE_AT and < IGNITE_AT + DOT_AFTER) dotT = OFF;
        else if (dawnT is >= 0 and < IGNITE_AT) (dotLamp, dotT) = (igniting, dotT < 0 ? DOT_FREEZE : dotT);
        else if (small < lamps) (dotLamp, dotT) = (small, dotLamp == small && dotT >= 0 ? dotT + dt : 0);
    }

    /// <summary>Whether the dot is bright now: it is in the first half of each blink, and after the last one.</summary>
    bool DotLit
    {
        get
        {
            float left = dotT, period = DOT_FIRST;
            for (int blink = 0; blink < DOT_BLINKS; blink++, left -= period, period *= DOT_GROW)
                if (left < period) return left >= 0 && left < period / 2;
            return true;
        }
    }
}
