using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Colours the buttons and the bars of the nights by what is chosen.
public sealed partial class RaidRange
{
    void Paint()
    {
        if (!difficulty.Lives()) return;
        SetText(seedText, "#" + Whole(w.RaidSeed));
        PaintCaves();
        Light(play, !hold);
        Light(modeWall, !toBase);
        Light(modeBase, toBase);
        Light(numsAll, allNums);
        Light(numsHover, !allNums);
        Light(fitBtn, fitWidth);
        SetText(fitIcon, (fitWidth ? I_BOXED : I_BOX) + I_PAN);
        Light(pairBtn, pair);
        pairIcon.Color = Color.White.WithAlpha(pair ? 1 : 0.45f);
        PaintNights();
    }

    void PaintCaves()
    {
        for (int i = 0; i < CAVES; i++)
        {
            // The first half of the pictures are the caves on the left.
            bool chosen = side == (i < World.MAX_CAVES ? -1 : 1) && caveAt[SideIndex(side)] == i % World.MAX_CAVES;
            caveBack[i].Color = chosen ? BTN_ON : GLASS.WithAlpha(0.6f);
            caveArt[i].Color = Color.White.WithAlpha(chosen ? 1 : 0.45f);
        }
    }

    void PaintNights()
    {
        // Number of creatures that come from the chosen side in a night.
        int Come(RaidPlan.Night plan) => plan?.Exits.Count(exit => exit.Side == side) ?? 0;
        int most = Math.Max(1, plans.Max(Come));
        for (int i = 0; i < NIGHTS; i++)
        {
            var cell = cells[i];
            int count = Come(plans[i]);
            bool chosen = i + 1 == night, red = plans[i]?.Blood ?? false;
            float high = count == 0 ? 0 : Math.Max(2, Maths.Round(count * BAR_H / most));
            At(cell.BarArt, BOTTOM, BOTTOM, new(0, BAR_Y), new(BAR_W, high));
            cell.BarArt.Color = chosen ? red ? RED : BLUE : red ? RED_DIM : BAR;
            cell.Back.Color = chosen ? Color.White.WithAlpha(0.12f) : CLEAR;
            cell.Number.Color = red ? RED : chosen ? INK : DIM;
        }
    }
}
