using Kiln;
using Kiln.Desktop;
using Norvale.Looks;
using System.Numerics;

Device device = GameWindow.CreateDevice();
using Host host = new(new Vector2(Host.CanvasWidth, Host.CanvasHeight)) { Device = device };
using GameWindow window = new(host, new WindowOptions { Drawing = args.Contains("gl") ? Drawing.OpenGl : Drawing.Automatic });
PushButton b = Buttons.Main("Play");
int n = 0;
b.Clicked += () => b.Caption!.Text = $"Clicked {++n}";
host.Stage.Add(b);
window.Run();
