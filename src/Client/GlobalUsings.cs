global using System.Collections;
global using System.Numerics;
global using System.Text.Json.Nodes;
global using R3;
global using tovo;
global using tovo.Accounts;
global using tovo.Alliances;
global using tovo.Boosts;
global using tovo.Chat;
global using tovo.City;
global using tovo.Construction;
global using tovo.Core;
global using tovo.Events;
global using tovo.Heroes;
global using tovo.Items;
global using tovo.Map;
global using tovo.MapScreens;
global using tovo.Marches;
global using tovo.Metrics;
global using tovo.Monsters;
global using tovo.Net;
global using tovo.Quests;
global using tovo.Reports;
global using tovo.Store;
global using tovo.Troops;
global using tovo.Tutorial;
global using tovo.UI;
global using Zund.Engine;
global using Zund.Services;

// Lets GlobalUsings.cs name an area before it has a type.
namespace tovo.Accounts { }

namespace tovo.Alliances { }

namespace tovo.Boosts { }

namespace tovo.Chat { }

namespace tovo.City { }

namespace tovo.Construction { }

namespace tovo.Core { }

namespace tovo.Events { }

namespace tovo.Heroes { }

namespace tovo.Items { }

namespace tovo.Map { }

namespace tovo.MapScreens { }

namespace tovo.Marches { }

namespace tovo.Metrics { }

namespace tovo.Monsters { }

namespace tovo.Net { }

namespace tovo.Quests { }

namespace tovo.Reports { }

namespace tovo.Store { }

namespace tovo.Troops { }

namespace tovo.Tutorial { }

namespace tovo.UI { }

namespace Zund.Services { }
