using Game.GUI;
using Game.Scripts;
using Game.UI;

namespace Game.TireService;

/// <summary>What lies on the screen: the tray of bolts, the remote controls, the gauge and the guide.</summary>
partial class TireServiceScene
{
    /// <summary>The tray of spare bolts lies in the world, so that its bolts can touch the holes of the wheel.</summary>
    (UIMovablePanel, UIBolt[]) BuildBoltTray(Bolt[] bolts)
    {
        const float away = -260, y = -25;
        var view = Place("near view");
        view.HoldControls(order: tray);
        view.Add(new FitsCamera());
        var board = view.AddFrame("bolt tray", x: away, y: y, anchor: new(0, 0.5f));
        board.AddPicture("wood", Art("bolt_tray"));
        var spares = bolts.Select((bolt, i) =>
        {
            var spare = board.AddFrame("spare " + Name(bolt.Type), 46, 46, 105, 264 - 176 * i);
            spare.Size = 3.2f;
            spare.Add(new Image(Art("bolt_" + Name(bolt.Type))) { OwnSize = true, Order = 1 });
            spare.Add(new Collider { Radius = 16 });
            spare.Add(new UIMovableItem { _goal = bolt.Node });
            spare.Add(new FingerTutorial { _type = TargetObject.Bolt, _gestureType = Scripts.GestureType.DragAndDrop, _target = bolt.Node.Parent, _scale = nearly });
            return spare.Add(new UIBolt { _type = bolt.Type, bolt = bolt });
        }).ToArray();
        return (board.Add(new UIMovablePanel { _hidePosition = new(away, y), _showPosition = new(0, y) }), spares);
    }

    /// <summary>It slides in beside Loffa.</summary>
    /// <param name="tapWorks">A quarter of what the tool takes.</param>
    (RemoteControl, UIMovablePanel, FingerTutorial) BuildRemote(Node screen, string name, TargetObject tool, float tapWorks)
    {
        const float x = -465, away = -400, here = 235;
        var whole = Art("remote");
        var remote = screen.AddFrame(name, 330, 520, x, away, new(1, 0));
        remote.Size = 0.85f;
        remote.Add(new Image(whole.Only("cable", "box", "lamp")) { OwnSize = true });
        var lamp = remote.AddPicture("lamp lit", whole.Only("lamp").With("lamp:run")).Node;
        lamp.On = false;
        RemoteButton Button(string button, float y)
        {
            var place = remote.AddFrame(button, 230, 160, 0, y);
            var rest = place.AddPicture("rest", whole.Only(button), 0, -y).Node;
            var pressed = place.AddPicture("pressed", whole.Only(button).With(button + ":pressed"), 0, -y).Node;
            pressed.On = false;
            return place.Add(new RemoteButton { rest = rest, pressed = pressed });
        }
        var (up, down) = (Button("button-up", 48), Button("button-down", -114));
        return (remote.Add(new RemoteControl { _up = up, _down = down, _lampLight = lamp, _tapWorks = tapWorks }),
            remote.Add(new UIMovablePanel { _hidePosition = new(x, away), _showPosition = new(x, here) }),
            remote.Add(new FingerTutorial { _finger = Place("hand that holds").Add(new FingerTutorials.FingerSkeleton { _tapAnimation = "tap_long" }), _type = tool, _target = up.Node, _loops = 1, _period = 4 }));
    }

    Manometer BuildGauge(Node screen)
    {
        const float x = 330;
        var look = Art("gauge");
        var gauge = screen.AddFrame("gauge", x: x, y: 220, anchor: new(0, 1));
        gauge.AddPicture("dial", look.Only("dial", "pictures"));
        var needle = gauge.AddFrame("needle");
        var tip = needle.AddPicture("tip", look.Only("needle")).Node;
        var trembles = tip.Add(new Animator { First = "trembles", States = new() { ["trembles"] = new() { Seconds = 0.5f, Loop = true, Show = t => tip.LocalAngle = 1.5f * MathF.Sin(3 * t * MathF.Tau) } } });
        gauge.AddPicture("glass", look.Only("glass"));
        Node Stop(string name, float y) => screen.AddFrame(name, x: x, y: y, anchor: new(0, 1));
        var panel = gauge.Add(new global::Panel { hidePosition = Stop("gauge away", 220), showPosition = Stop("gauge here", -240), speed = 900 });
        return gauge.Add(new Manometer { arrow = needle, panel = panel, arrowTremble = trembles });
    }

    /// <summary>Loffa in overalls. At the wheel she and her thoughts get small, and do not cover it.</summary>
    (CharacterHint, CloudHint) BuildGuide(Node screen)
    {
        var guide = screen.AddFrame("guide", x: -165, y: 30, anchor: new(1, 0));
        var loffa = Place("loffa", parent: guide);
        loffa.Size = 0.95f;
        loffa.Turn = 180;
        var figure = loffa.Add(new FigureRenderer("loffa_garage"));
        var cloud = CloudHint.Add(guide, new(-265, 560), new(-50, 320), fromRight: true,
            [Art("jack"), Art("wrench"), Art("compressor"), .. shapes.Select(s => Art("bolt_" + Name(s)))]);
        return (guide.Add(new CharacterHint { _skeletonAnimation = figure, _rect = guide, _zoomPosition = screen.AddFrame("guide at the wheel", x: -120, y: 20, anchor: new(1, 0)) }), cloud);
    }
}
